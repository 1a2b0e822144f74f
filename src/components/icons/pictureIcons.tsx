/*
 * Names the application's single-glyph icons, plain ones through glyphIcon and tiled ones through
 * squareIcon. Each is made once at load and takes its default colour and size here; a caller's
 * props replace them at drawing. Glyph names are checked against the keys of glyphs.json, so a
 * misspelt one fails the type check. Several icons share a glyph yet remain separate components,
 * so one can get another drawing without touching the rest.
 */
import { Path } from 'react-native-svg';
import { glyphViewBox } from '../images/glyphSvg';
import glyphs from '../images/glyphs.json';
import { EGeneralColors, ETextColors, EViewColors } from '../theme';
import { glyphIcon, squareIcon } from './glyphIcon';
import { IconFrame, type IconProps } from './IconFrame';

const { secondary } = EGeneralColors;

/**
 * Without further arguments an icon is dark and 24 wide and high. A caller's fill recolours the
 * whole glyph.
 */
export const AboutIcon = glyphIcon('info');
export const AtomIcon = glyphIcon('orbit');
export const AutoattendantIcon = glyphIcon('smart_toy');
export const Autosecretary = glyphIcon('smart_toy');
export const BackIcon = glyphIcon('arrow_back');
export const BlackListIcon = glyphIcon('block');
export const CallRecordIcon = glyphIcon('mic');
export const CardIcon = glyphIcon('credit_card');
export const ChatSupportIcon = glyphIcon('contact_support');
/**
 * The secondary colour is merely the default, used when the caller gives no fill.
 */
export const ChevronIcon = glyphIcon('chevron_right', secondary);
export const ClearIcon = glyphIcon('cancel-fill', secondary);
export const CloseIcon = glyphIcon('close');
export const CombinedIcon = glyphIcon('layers');
export const ContactIcon = glyphIcon('contacts');
export const CopiesIcon = glyphIcon('content_copy');
export const DeleteIcon = glyphIcon('delete');
export const EditIcon = glyphIcon('edit');
export const EmailIcon = glyphIcon('mail');
export const EqualizerIcon = glyphIcon('equalizer');
export const EyeIcon = glyphIcon('visibility');
export const ForwardIcon = glyphIcon('arrow_forward');
export const GroupIcon = glyphIcon('group');
export const IncomingIcon = glyphIcon('phone_callback');
export const InfoIcon = glyphIcon('info');
export const IvrIcon = glyphIcon('arrow_split');
export const KeyIcon = glyphIcon('key');
export const MoneyIcon = glyphIcon('payments');
export const MoreIcon = glyphIcon('more_horiz');
export const MusicIcon = glyphIcon('music_note');
export const NotificationIcon = glyphIcon('notifications');
export const NumbersIcon = glyphIcon('tag');
export const NumpadIcon = glyphIcon('dialpad');
export const OkIcon = glyphIcon('check');
export const OutgoingIcon = glyphIcon('phone_forwarded');
export const PhoneIcon = glyphIcon('call');
export const PhoneSettingsIcon = glyphIcon('settings_phone');
export const PlusIcon = glyphIcon('add');
export const RadioOffIcon = glyphIcon('radio_button_unchecked');
export const RateIcon = glyphIcon('star');
export const RearrangeIcon = glyphIcon('drag_handle', secondary);
export const SearchIcon = glyphIcon('search');
export const SettingsIcon = glyphIcon('settings');
export const SupportIcon = glyphIcon('support_agent');
/**
 * The size sets the default width and height, not the outline: the same 960-unit box is shown at
 * 96 instead of 24, four times as large. A caller's width and height still win.
 */
export const UnionIcon = glyphIcon('group_search', secondary, 96);
export const VoiceMailSettingsIcon = glyphIcon('voicemail');

/**
 * On these a caller's fill changes the glyph alone; the tile keeps its pale primary colour.
 */
export const ATSSettingsMailIconSquare = squareIcon('settings_phone');
export const AboutIconSquare = squareIcon('info');
export const BlackListIconSquare = squareIcon('block');
export const CallRecordIconSquare = squareIcon('mic');
export const CallRecordSettingsIconSquare = squareIcon('mic');
export const CardIconSquare = squareIcon('credit_card');
export const ConnectNumbersIconSquare = squareIcon('contact_phone');
export const IVRIconSquare = squareIcon('arrow_split');
export const LoginIconSquare = squareIcon('login');
export const MainScreenIconSquare = squareIcon('dashboard');
export const NotificationsIconSquare = squareIcon('notifications');
export const RateIconSquare = squareIcon('star');
export const SupportIconSquare = squareIcon('support_agent');
export const TariffIconSquare = squareIcon('sell');
export const VoiceMailIconSquare = squareIcon('voicemail');

/**
 * Both states are made here, outside Checkmark, so that their component types stay the same from
 * one drawing to the next. They have equal default sizes, so a row does not shift when its mark
 * changes.
 */
const CheckedIcon = glyphIcon('check_circle-fill', EGeneralColors.primary);
const UncheckedIcon = glyphIcon('radio_button_unchecked', EViewColors.border);

/**
 * A missing isChecked counts as unchecked. It is taken out of the props, so the frame never
 * receives it. A fill from the caller replaces the colour of both states, which then differ by
 * their shape alone.
 */
export const Checkmark = ({ isChecked, ...props }: IconProps & { isChecked?: boolean }) =>
  isChecked ? <CheckedIcon {...props} /> : <UncheckedIcon {...props} />;

/**
 * Thickens the glyph with a stroke in its own colour, which glyphIcon has no means to add. The
 * width counts in the glyph's units: 50 × 24 / 960 = 1.25 at the default size, half of it outside
 * the outline, and it grows with the icon.
 */
export const ChevronBoldIcon = ({ fill = ETextColors.dark, ...props }: IconProps) => (
  <IconFrame width={24} height={24} viewBox={glyphViewBox} fill="none" {...props}>
    <Path d={glyphs.chevron_right} fill={fill} stroke={fill} strokeWidth={50} strokeLinejoin="round" />
  </IconFrame>
);
