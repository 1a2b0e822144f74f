export { EFontWeight, ETextAlign, ETextCategory, ETextColor, styleAndroid, styleIOS } from '../theme';
export { safeOpenURL } from './safeOpenURL';
export { getTextStyle, VeltoText, type VeltoTextProps } from './VeltoText';
