/*
 * Shows the tabs of a swipe view as a segmented control inside a padded strip. The selection comes
 * from activeTab and a press goes straight to goToPage; position is not used, so the control does
 * not follow a finger.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { EGeneralColors, EViewColors } from '../theme';
import { SegmentFrame } from '../VeltoSegmentControl';
import type { SwipeTabBarProps } from './types';

export interface VeltoTabBarIOSProps extends SwipeTabBarProps {
  /**
   * Leaves out the white background and the bottom border; wrapperStyle comes last and can still
   * override either.
   */
  isTransparent?: boolean;
  wrapperStyle?: StyleProp<ViewStyle>;
}

/** The bar of a swipe-tab view in the look of a segmented control. */
export const VeltoTabBarIOS = (props: VeltoTabBarIOSProps) => (
  <View style={[styles.bar, !props.isTransparent && styles.opaque, props.wrapperStyle]}>
    <SegmentFrame values={props.tabs} selectedIndex={props.activeTab} onPress={props.goToPage} />
  </View>
);

const styles = StyleSheet.create({
  bar: { justifyContent: 'flex-end', height: 54, paddingHorizontal: 24, paddingBottom: 10 },
  opaque: { borderBottomWidth: 1, borderColor: EViewColors.border, backgroundColor: EGeneralColors.white },
});
