/*
 * Draws a search row whose text belongs to the caller, through `value` and the usual properties of
 * a text input. While there is a text the icon before the field is a reset button, otherwise it is
 * a plain picture.
 */
import { Image, StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { touchArea } from '@/platform/presses/touchArea';
import { fieldText } from '@/platform/typing/fieldText';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { imageSources, TImage } from '../images';
import { EGeneralColors, EViewColors } from '../theme';
import { TouchableOpacity } from '../touchables';
import { searchInputStyle } from './SearchField';

const PLACEHOLDER_ON_DARK = '#C3C8CA';

/**
 * The caller's properties are spread after the label, the placeholder colour and the underline, so
 * they replace these defaults. `style` is set after the spread: a caller's style takes the place
 * of `searchInputStyle`, and the white text colour is laid over either.
 */
interface SearchInputProps extends TextInputProps {
  /**
   * Nothing is cleared here, so the caller has to empty `value` itself. Without a `value` the
   * button isn't drawn.
   */
  onReset?: () => void;
  /** In white, on a dark header. */
  isOnDark?: boolean;
}

/** A plain white search row; every other property goes to its field. */
export function SearchInput({ onReset, isOnDark = false, ...inputProps }: SearchInputProps) {
  const icon = [styles.icon, isOnDark && styles.whiteIcon];
  return (
    <View style={[styles.row, isOnDark && styles.darkRow]}>
      {inputProps.value ? (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={texts.global.reset}
          {...touchArea(10)}
          onPress={onReset}
        >
          <Image source={imageSources[TImage.ic_closed]} style={icon} />
        </TouchableOpacity>
      ) : (
        <Image source={imageSources[TImage.ic_search]} style={icon} />
      )}
      <TextInput
        accessibilityLabel={inputProps.placeholder}
        placeholderTextColor={isOnDark ? PLACEHOLDER_ON_DARK : EGeneralColors.secondary}
        underlineColorAndroid="transparent"
        {...inputProps}
        style={fieldText([inputProps.style ?? searchInputStyle, isOnDark && styles.whiteText])}
      />
    </View>
  );
}

/**
 * `darkRow` is applied after `row`, so its height of 44 and side padding of 16 replace 48 and the
 * padding chosen by device.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    paddingHorizontal: Device.isSE ? 16 : 24,
    backgroundColor: EGeneralColors.white,
  },
  darkRow: { height: 44, paddingHorizontal: 16, backgroundColor: EViewColors.transparent },
  whiteText: { color: EGeneralColors.white },
  whiteIcon: { tintColor: EGeneralColors.white },
  icon: { width: 24, height: 24, marginRight: 12, tintColor: EGeneralColors.primary },
});
