import { Path, Rect } from 'react-native-svg';
import { glyphViewBox } from '../images/glyphSvg';
import glyphs from '../images/glyphs.json';
import { EGeneralColors, ETextColors } from '../theme';
import { IconFrame, type IconProps } from './IconFrame';

export type GlyphName = keyof typeof glyphs;

interface GlyphProps {
  name: GlyphName;
  size: number;
  x?: number;
  y?: number;
  fill: string;
}

/** A glyph inside a larger drawing: a box of `size` with its corner at `x`, `y`. */
export const Glyph = ({ name, size, x = 0, y = 0, fill }: GlyphProps) => (
  <Path d={glyphs[name]} fill={fill} transform={`translate(${x} ${y + size}) scale(${size / 960})`} />
);

/** An icon of one glyph, which the caller's `fill` colours. */
export const glyphIcon =
  (name: GlyphName, color: string = ETextColors.dark, size = 24) =>
  ({ fill = color, ...props }: IconProps) => (
    <IconFrame width={size} height={size} viewBox={glyphViewBox} fill="none" {...props}>
      <Path d={glyphs[name]} fill={fill} />
    </IconFrame>
  );

/** The icon of a menu row: a glyph on a pale tile. */
export const squareIcon =
  (name: GlyphName) =>
  ({ fill = EGeneralColors.primary, ...props }: IconProps) => (
    <IconFrame width={32} height={32} viewBox="0 0 32 32" fill="none" {...props}>
      <Rect width={32} height={32} rx={8} fill={`${EGeneralColors.primary}1F`} />
      <Glyph name={name} size={20} x={6} y={6} fill={fill} />
    </IconFrame>
  );
