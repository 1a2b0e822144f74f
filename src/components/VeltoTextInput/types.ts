import type { ReactNode, Ref } from 'react';
import type { ImageStyle, StyleProp, TextInput, TextInputProps, TextStyle, ViewStyle } from 'react-native';
import type { EStackNames } from '@/navigation/NavigationService';
import type { TImage } from '../images';

export enum EErrorStyleType {
  /** The larger error line of the sign-in screens. */
  login = 'login',
  /** In line with the rows of a card. */
  card = 'card',
}

export interface FieldIconProps {
  leftIcon?: TImage;
  leftIconComponent?: ReactNode;
  leftIconStyle?: StyleProp<ImageStyle>;
  onLeftIconPress?: () => void;
  rightIcon?: TImage;
  rightIconComponent?: ReactNode;
  rightIconTintColor?: string;
  rightIconStyle?: StyleProp<ImageStyle>;
  onRightIconPress?: () => void;
  /** A bubble that the right icon opens when it has no press of its own. */
  rightIconHint?: ReactNode;
  /** What a screen reader calls the right icon. */
  rightIconLabel?: string;
  /** A spinner in place of the right icon. */
  isLoading?: boolean;
}

export interface ErrorLineProps {
  errorText?: string;
  showError?: boolean;
  errorStyleType?: EErrorStyleType;
}

type NativeProps = Omit<
  TextInputProps,
  'value' | 'defaultValue' | 'onFocus' | 'onBlur' | 'editable' | 'style' | 'placeholderTextColor'
>;

export interface VeltoTextInputProps extends NativeProps, FieldIconProps, ErrorLineProps {
  ref?: Ref<TextInput>;
  /** The newer look: grey icon, red frame around an error. */
  newStyle?: boolean;
  value?: string | null;
  /** Shown by a read-only row before `value`. */
  defaultValue?: string;
  /** Keeps only the whole number at the start of what is typed. */
  intOnly?: boolean;
  /** False: a read-only row. */
  editable?: boolean;
  /** The placeholder's colour in a read-only row. */
  placeholderTextColor?: string;
  valueElement?: ReactNode;
  /** Shown in parentheses after the value of a read-only row. */
  count?: number;
  /** A suffix after the value. */
  append?: string;
  customLabel?: ReactNode;
  title?: string;
  labelStyle?: StyleProp<TextStyle>;
  titleStyle?: StyleProp<TextStyle>;
  labelMainSize?: number;
  maxNumbersOfLine?: number;
  /** Time in ms in which the label moves. */
  duration?: number;
  /** Turns the field into a row of label and value. */
  rightText?: string;
  rightTextStyle?: StyleProp<TextStyle>;
  descriptionText?: string;
  descriptionTextStyle?: StyleProp<TextStyle>;
  style?: StyleProp<TextStyle>;
  wrapperStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  isTouchable?: boolean;
  onTouchablePress?: () => void;
  /** Keeps the label raised without a value. */
  isFocused?: boolean;
  onFocus?: () => void;
  onBlur?: () => void;
  /** The stack whose tab bar makes room for the keyboard. */
  stackName?: EStackNames;
}
