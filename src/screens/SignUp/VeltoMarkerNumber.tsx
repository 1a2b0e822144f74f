/*
 * Draws a number centred in a circle whose size and colour the caller may choose.
 */
import { StyleSheet, View } from 'react-native';
import { EFontWeight, ETabBarColors, ETextCategory, ETextColor } from '@/components/theme';
import { VeltoText, type VeltoTextProps } from '@/components/VeltoText';

/**
 * The number is the only content, hence no children. Other text props are spread after the
 * defaults, so a caller can override category, color and weight.
 */
interface VeltoMarkerNumberProps extends Omit<VeltoTextProps, 'children'> {
  number: number;
  backgroundColor?: string;
  /**
   * The diameter; half of it becomes the radius, so 24 gives 12.
   */
  size?: number;
}

/** The number of a step in a filled circle. */
export const VeltoMarkerNumber = ({
  number,
  backgroundColor = ETabBarColors.iconInactive,
  size = 24,
  style,
  ...textProps
}: VeltoMarkerNumberProps) => (
  <View style={[styles.circle, { width: size, height: size, borderRadius: size / 2, backgroundColor }]}>
    <VeltoText
      category={ETextCategory.caption}
      color={ETextColor.white}
      weight={EFontWeight.medium}
      {...textProps}
      style={style}
    >
      {number}
    </VeltoText>
  </View>
);

const styles = StyleSheet.create({ circle: { alignItems: 'center', justifyContent: 'center' } });
