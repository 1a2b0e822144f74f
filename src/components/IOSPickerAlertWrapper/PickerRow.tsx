/*
 * Draws one option of the sheet: a title, up to two lines of description below it and a check mark
 * at the right. The whole row is the button, and its ticked state is also given to screen readers.
 * Which parts appear follows from the fields of the button alone; the row keeps no state, so a
 * tick changes when the caller passes another icon.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Checkmark } from '../icons';
import { EGeneralColors, ETextColors, EViewColors } from '../theme';
import { TouchableOpacity } from '../touchables';

export interface IOSPickerButton {
  title: string;
  description?: string;
  /** One or two texts of one more line. */
  secondDescription?: readonly string[];
  /** False or "empty" leaves the row unticked; the name itself is not drawn. */
  icon?: string | false;
  /** No check mark at all. */
  noIcon?: boolean;
  /** Belongs to the option above it. */
  subButton?: boolean;
  onPress?: () => void;
  /** Both only take effect in the sheet's new style. */
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

interface PickerRowProps {
  button: IOSPickerButton;
  /**
   * Leaves out the separator below the row.
   */
  isLast: boolean;
  newStyle?: boolean;
  warningPattern?: string;
}

export function PickerRow({ button, isLast, newStyle, warningPattern }: PickerRowProps) {
  const { title, description, secondDescription = [], icon, noIcon, onPress } = button;
  // A row whose icon is left out counts as ticked, since undefined is neither false nor 'empty'.
  // Options without a tick must say so, or set noIcon.
  const isChecked = icon !== false && icon !== 'empty';
  // The whole text must equal the pattern; containing it is not enough. The check for text comes
  // first, so that a missing text doesn't match a missing pattern.
  const colorOf = (text: string | undefined, color: string) => ({
    color: text && text === warningPattern ? EGeneralColors.error : color,
  });
  // Further entries are ignored. The second is nested in the text of the first, so it continues
  // the same line and doesn't appear without it.
  const [first, second] = secondDescription;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityState={noIcon ? undefined : { selected: isChecked }}
      aria-pressed={noIcon ? undefined : isChecked}
      onPress={onPress}
      style={[styles.row, (description || first) && styles.described, !isLast && styles.separated]}
    >
      <View style={[styles.texts, newStyle && button.style]}>
        <Text numberOfLines={2} style={[styles.title, newStyle && button.titleStyle]}>
          {title}
        </Text>
        {description && (
          <Text numberOfLines={2} style={[styles.description, colorOf(description, ETextColors.hint)]}>
            {description}
          </Text>
        )}
        {first && (
          <Text numberOfLines={2} style={[styles.description, colorOf(first, EGeneralColors.primary)]}>
            {first}
            {second && <Text style={colorOf(second, EGeneralColors.primary)}> {second}</Text>}
          </Text>
        )}
      </View>
      {!noIcon && <Checkmark isChecked={isChecked} />}
    </TouchableOpacity>
  );
}

/**
 * A described row drops its bottom padding because each description brings a margin of 6 below
 * itself. The texts take the free width, which keeps the check mark at the edge.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingVertical: 4,
    paddingHorizontal: 16,
  },
  described: { paddingTop: 6, paddingBottom: 0 },
  separated: { borderBottomWidth: 1, borderColor: EViewColors.separatorDark },
  texts: { flex: 1, justifyContent: 'center' },
  title: { fontSize: 16, color: ETextColors.dark },
  description: { marginBottom: 6, fontSize: 13, lineHeight: 20 },
});
