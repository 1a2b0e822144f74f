/*
 * Builds a glyph's SVG as text for use as a picture source; it is always square, since a picture's
 * width and height are not read here.
 */
import { ETextColors } from '../theme/colors';
import type { Picture } from './pictures';

/** The frame in which every outline of `assets/glyphs` is drawn. */
export const glyphViewBox = '0 -960 960 960';

export const glyphSvg = (outline: string, { color = ETextColors.dark, size = 24, bold }: Picture) => {
  // In the 960-unit frame, so at size 24 the stroke is 44 × 24 / 960 = 1.1 wide.
  const stroke = bold ? ` stroke="${color}" stroke-width="44" stroke-linejoin="round"` : '';
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="${glyphViewBox}" fill="${color}"${stroke}><path d="${outline}"/></svg>`;
};
