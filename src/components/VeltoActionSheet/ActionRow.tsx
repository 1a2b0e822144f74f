/*
 * Draws one row of an action sheet: an optional icon, a title and an optional description. The
 * button object carries both what to draw and the settings of the touchable, so the row takes its
 * own fields out and hands the rest on. What a press does is decided by the sheet, whose `onPress`
 * replaces the one in the button.
 */
import {
  Image,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  type TouchableOpacityProps,
  View,
} from 'react-native';
import { VeltoParlonIcon } from '../icons';
import { imageSources, type TImage } from '../images';
import { EGeneralColors, ETextColors, textStyles } from '../theme';
import { TouchableOpacity } from '../touchables';

export interface ActionSheetButton extends Omit<TouchableOpacityProps, 'onPress'> {
  /** Also tells the rows apart: unique within one sheet. */
  title: string;
  description?: string;
  /** "parlonIcon" draws the messenger's logo. */
  icon?: TImage | 'parlonIcon';
  /** Colours the texts and tints the icon. */
  color?: string;
  onPress?: () => void;
  /** Asks before `onPress` runs. */
  confirm?: boolean;
  confirmTitle?: string;
  confirmBtnTitle?: string;
  /**
   * Indents the row by 56, which is the 16 padding, the 24 icon and its 16 margin, so the text
   * lines up with the titles of rows that have an icon.
   */
  subButton?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  /**
   * Applied after the tint, so it can override `color`. The messenger's logo takes neither of the
   * two.
   */
  iconStyle?: StyleProp<ImageStyle>;
}

interface ActionRowProps {
  button: ActionSheetButton;
  textStyle?: StyleProp<TextStyle>;
  onPress: () => void;
}

export function ActionRow({ button, textStyle, onPress }: ActionRowProps) {
  const { title, description, icon, color, subButton, titleStyle, iconStyle, ...touchable } = button;
  // The confirmation fields are picked out only to keep them from the touchable. The button's own
  // `onPress` stays in `settings`, so the `onPress` prop must come after the spread, or a press
  // would skip the confirmation.
  const { confirm: _, confirmTitle: __, confirmBtnTitle: ___, ...settings } = touchable;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      {...settings}
      onPress={onPress}
      style={[styles.row, subButton && styles.indented, settings.style]}
    >
      {icon === 'parlonIcon' ? (
        <View style={styles.icon}>
          <VeltoParlonIcon />
        </View>
      ) : (
        icon && (
          <Image
            source={imageSources[icon]}
            style={[styles.icon, { tintColor: color ?? ETextColors.dark }, iconStyle]}
          />
        )
      )}
      <View style={styles.texts}>
        <Text numberOfLines={2} style={[styles.title, color && { color }, textStyle, titleStyle]}>
          {title}
        </Text>
        {description && (
          <Text numberOfLines={1} style={[styles.description, color && { color }, textStyle]}>
            {description}
          </Text>
        )}
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 63,
    paddingHorizontal: 16,
    backgroundColor: EGeneralColors.white,
  },
  indented: { paddingLeft: 56 },
  icon: { width: 24, height: 24, marginRight: 16 },
  texts: { flex: 1 },
  title: textStyles.row,
  description: { fontSize: 13, lineHeight: 18, color: ETextColors.hint },
});
