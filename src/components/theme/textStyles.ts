import { ETextColors, EViewColors } from './colors';

/** The texts of rows and cards, closer set than those of the type scale. */
export const textStyles = {
  /** What a row says. */
  row: { fontSize: 15, lineHeight: 20, color: ETextColors.dark },
  /** What stands below that or beside it. */
  note: { fontSize: 13, lineHeight: 18, color: EViewColors.statusBarOnboardingAndroid },
  /** Sentences. */
  paragraph: { fontSize: 15, lineHeight: 22, color: ETextColors.dark },
} as const;
