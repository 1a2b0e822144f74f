/*
 * Draws icons whose colours and layout are fixed here: glyphs on discs or in wider frames, and
 * outlines made of strokes. The two factories run once while the module loads, so each exported
 * icon is one lasting component type; called during a drawing they would give a new type each time
 * and remount it. Icons that take props spread them over their defaults, except ShareIcon, which
 * spreads them first. A caller's width and height scale the drawing, as the viewBox stays put,
 * while his fill lands on the frame and reaches no shape that has a fill of its own.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';
import { EGeneralColors, ETextColors, EViewColors } from '../theme';
import { Glyph, type GlyphName } from './glyphIcon';
import { IconFrame, type IconProps } from './IconFrame';

const grey = ETextColors.inactive;
const { dark, success, white } = ETextColors;

/**
 * The glyph's box is centred on the disc: 12.5 + 36 / 2 = 30.5 across and 12 + 36 / 2 = 30 down. A
 * new glyph size needs a new x and y, or it slips off the centre.
 */
const roundIcon = (glyph: GlyphName) => () => (
  <IconFrame width={61} height={60} viewBox="0 0 61 60" fill="none">
    <Circle cx={30.5} cy={30} r={30} fill={grey} />
    <Glyph name={glyph} size={36} x={12.5} y={12} fill={white} />
  </IconFrame>
);

export const GuardIconRound = roundIcon('verified_user-fill');
export const LockIconRound = roundIcon('lock-fill');

/**
 * The bar and the dot are holes in the white octagon through which the grey disc shows. They run
 * in the same direction as the octagon's outline, so without the even-odd rule they would be
 * filled and the mark would vanish.
 */
export const AlertIconRound = () => (
  <IconFrame width={61} height={60} viewBox="0 0 61 60" fill="none">
    <Circle cx={30.5} cy={30} r={30} fill={grey} />
    <Path
      fill={white}
      fillRule="evenodd"
      d="M24.3 15h12.4l8.8 8.8v12.4L36.7 45H24.3l-8.8-8.8V23.8zM29 21.5h3v11h-3zm0 14h3v3h-3z"
    />
  </IconFrame>
);

/** The icon of a row in a short list of the home screen. */
const rowIcon =
  (glyph: GlyphName, color: string = grey) =>
  () => (
    <IconFrame width={25} height={24} viewBox="0 0 25 24" fill="none">
      <Glyph name={glyph} size={24} x={0.5} fill={color} />
    </IconFrame>
  );

export const GroupMainIcon = rowIcon('group-fill');
export const IncomingCallMainMainIcon = rowIcon('call_received', success);
export const IvrMainMainIcon = rowIcon('arrow_split');
/**
 * Shares its glyph with the incoming call above; the colour alone tells the two apart.
 */
export const MissedCallMainIcon = rowIcon('call_received', EGeneralColors.error);
export const VoiceMailMainIcon = rowIcon('voicemail');

/**
 * The sheet's outline has no fill of its own and takes "none" from the frame; without that its
 * inside would be painted black. The sheet's lines stop short at the lower right to leave room for
 * the cassette, whose two reels are holes.
 */
export const CallRecordMainIcon = () => (
  <IconFrame width={25} height={24} viewBox="0 0 25 24" fill="none">
    <Path
      stroke={grey}
      strokeWidth={1.6}
      strokeLinecap="round"
      strokeLinejoin="round"
      d="M17.5 10.5V5a2 2 0 0 0-2-2H5.5a2 2 0 0 0-2 2v14a2 2 0 0 0 2 2H9M7 7.5h7M7 11.5h4"
    />
    <Path
      fill={grey}
      fillRule="evenodd"
      d="M13 13h9a1.8 1.8 0 0 1 1.8 1.8v5.4A1.8 1.8 0 0 1 22 22h-9a1.8 1.8 0 0 1-1.8-1.8v-5.4A1.8 1.8 0 0 1 13 13zm1.9 3a1.5 1.5 0 1 0 0 3 1.5 1.5 0 0 0 0-3zm5.2 0a1.5 1.5 0 1 0 0 3 1.5 1.5 0 0 0 0-3z"
    />
  </IconFrame>
);

export const CalendarIcon = () => (
  <IconFrame width={24} height={24} viewBox="0 0 24 24" fill="none">
    <Glyph name="calendar_today" size={24} fill={EViewColors.greyButton} />
  </IconFrame>
);

/**
 * The bars are straight strokes without any area, so a fill handed to the frame does not show in
 * them.
 */
export const ChartGraphIcon = (props: IconProps) => (
  <IconFrame width={32} height={32} viewBox="0 0 32 32" fill="none" {...props}>
    <Rect width={32} height={32} rx={8} fill={EViewColors.segmentBackground} />
    <Path stroke={dark} strokeWidth={3.6} strokeLinecap="round" d="M10 15.5v6.7M16 9.8v12.4M22 18.5v3.7" />
  </IconFrame>
);

interface ChartPieIconProps extends IconProps {
  fillBg?: string;
  fillAscent?: string;
}

/**
 * Both colours are taken out of the props before the rest goes to the frame. An empty string falls
 * back to the default as a missing colour does. The ring is an open arc from the top to the right
 * side, and the wedge stands in that gap, moved outwards.
 */
export const ChartPieIcon = ({ fillBg, fillAscent, ...props }: ChartPieIconProps) => (
  <IconFrame width={32} height={32} viewBox="0 0 32 32" fill="none" {...props}>
    <Rect width={32} height={32} rx={8} fill={fillBg || EViewColors.segmentBackground} />
    <Path
      fill="none"
      stroke={fillAscent || dark}
      strokeWidth={2.4}
      strokeLinecap="round"
      d="M14.5 9.7a7.2 7.2 0 1 0 7.8 7.8"
    />
    <Path fill={fillAscent || dark} d="M17.5 7.4a7.6 7.6 0 0 1 7.1 7.1h-7.1z" />
  </IconFrame>
);

export const DialogIcon = (props: IconProps) => (
  <IconFrame width={44} height={44} viewBox="0 0 44 44" fill="none" {...props}>
    <Glyph name="forum-fill" size={44} fill={success} />
  </IconFrame>
);

/**
 * Draws a chevron that points down, from (4.5, 6.3) to (8, 9.8) and up to (11.5, 6.3). The path
 * repeats fill "none" because a caller's fill replaces the frame's and would otherwise fill the
 * angle.
 */
export const EnvelopeIcon = (props: IconProps) => (
  <IconFrame width={16} height={16} viewBox="0 0 16 16" fill="none" {...props}>
    <Path
      fill="none"
      stroke={grey}
      strokeWidth={1.5}
      strokeLinecap="round"
      strokeLinejoin="round"
      opacity={0.9}
      d="m4.5 6.3 3.5 3.5 3.5-3.5"
    />
  </IconFrame>
);

export const ListCheckmarkIcon = (props: IconProps) => (
  <IconFrame width={16} height={16} viewBox="0 0 16 16" fill="none" {...props}>
    <Glyph name="check" size={16} fill={dark} />
  </IconFrame>
);

/**
 * A switch turned on: the knob ends at 151 + 11.5 = 162.5, which leaves 2.5 to the track's right
 * end at 165. The knob's centre and the track's share the height 32.5, so both move together.
 */
export const OnboardingWidgetIcon = (props: IconProps) => (
  <IconFrame width={183} height={65} viewBox="0 0 183 65" fill="none" {...props}>
    <G opacity={0.9}>
      <Rect width={183} height={65} rx={12} fill={EViewColors.lightBorder} />
      <Rect x={118} y={18.5} width={47} height={28} rx={14} fill={success} />
      <Circle cx={151} cy={32.5} r={11.5} fill={white} />
    </G>
  </IconFrame>
);

export const RoubleIcon = (props: IconProps) => (
  <IconFrame width={24} height={24} viewBox="0 0 24 24" fill="none" {...props}>
    <Glyph name="currency_ruble" size={24} fill={EViewColors.greyButton} />
  </IconFrame>
);

/** Always 16 × 16, whatever the caller asks for. */
export const ShareIcon = (props: IconProps) => (
  <IconFrame {...props} width={16} height={16} viewBox="0 0 16 16" fill="none">
    <Glyph name="share" size={16} fill={dark} />
  </IconFrame>
);

/**
 * Lines of growing length, 3, 5.5 and 8, beside an arrow that points up. Like the other stroked
 * paths without a fill, it relies on the frame's "none".
 */
export const SortIcon = () => (
  <IconFrame width={24} height={24} viewBox="0 0 24 24" fill="none">
    <Path
      stroke={dark}
      strokeWidth={1.8}
      strokeLinecap="round"
      strokeLinejoin="round"
      d="M4 6.5h3M4 12h5.5M4 17.5h8M18 18V6m-3.5 3.5L18 6l3.5 3.5"
    />
  </IconFrame>
);
