import { EGeneralColors, ETextColors, EViewColors } from './colors';
import { EFontWeight } from './typography';

/** The texts of rows and cards, closer set than those of the type scale. */
export const textStyles = {
  /** What a page or sheet is about. */
  title: { fontSize: 20, lineHeight: 24, fontWeight: EFontWeight.bold, color: ETextColors.dark },
  /** What a card is about. */
  heading: { fontSize: 17, lineHeight: 22, fontWeight: EFontWeight.semibold, color: ETextColors.dark },
  /** What a row says. */
  row: { fontSize: 15, lineHeight: 20, color: ETextColors.dark },
  /** What stands below that or beside it. */
  note: { fontSize: 13, lineHeight: 18, color: EViewColors.statusBarOnboardingAndroid },
  /** A number or a hint that may be overlooked. */
  caption: { fontSize: 13, lineHeight: 18, color: EGeneralColors.secondary },
  /** What leads somewhere. */
  link: { fontSize: 15, lineHeight: 20, color: ETextColors.link },
  /** Sentences. */
  paragraph: { fontSize: 15, lineHeight: 22, color: ETextColors.dark },
} as const;
