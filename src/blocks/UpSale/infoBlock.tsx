import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { EGeneralColors, ETextColors, StylesHelper, textStyles } from '@/components/theme';

/** The frame in which a subscription lists what will be connected, and at what price. */
export const infoBlock = memo(function InfoBlock({ children }: { children?: ReactNode }) {
  return <View style={infoStyles.infoContainer}>{children}</View>;
});

/** What stands in that frame. */
export const infoStyles = StyleSheet.create({
  infoContainer: { ...StylesHelper.whiteCard, padding: 16 },
  infoText: { ...textStyles.paragraph, flexShrink: 1 },
  infoTextMain: { color: EGeneralColors.primary },
  infoTextDesc: { color: ETextColors.hint },
  infoRowBottomMargin: { marginBottom: 12 },
  infoListRow: { flexDirection: 'row', alignItems: 'flex-start' },
  infoListMarker: {
    width: 4,
    height: 4,
    marginTop: 9,
    marginRight: 8,
    borderRadius: 2,
    backgroundColor: ETextColors.dark,
  },
});

export { infoBlock as InfoBlock };
