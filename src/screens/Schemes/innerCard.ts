import type { ViewStyle } from 'react-native';
import { EGeneralColors, EViewColors } from '@/components/theme';

/** What stands on the card of a block, and can be pressed or moved. */
export const innerCard: ViewStyle = {
  borderRadius: 8,
  backgroundColor: EGeneralColors.white,
  elevation: 2,
  shadowColor: EViewColors.shadow,
  shadowOffset: { width: 0, height: 0 },
  shadowOpacity: 0.18,
  shadowRadius: 4,
};
