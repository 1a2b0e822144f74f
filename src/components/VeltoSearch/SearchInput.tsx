import { Image, StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { fieldText } from '@/platform/fieldText';
import { touchArea } from '@/platform/touchArea';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { imageSources, TImage } from '../images';
import { EGeneralColors } from '../theme';
import { TouchableOpacity } from '../touchables';
import { searchInputStyle } from './SearchField';

interface SearchInputProps extends TextInputProps {
  onReset?: () => void;
}

/** A plain white search row; every property but `onReset` goes to its field. */
export function SearchInput({ onReset, ...inputProps }: SearchInputProps) {
  return (
    <View style={styles.row}>
      {inputProps.value ? (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={texts.global.reset}
          {...touchArea(10)}
          onPress={onReset}
        >
          <Image source={imageSources[TImage.ic_closed]} style={styles.icon} />
        </TouchableOpacity>
      ) : (
        <Image source={imageSources[TImage.ic_search]} style={styles.icon} />
      )}
      <TextInput
        accessibilityLabel={inputProps.placeholder}
        placeholderTextColor={EGeneralColors.secondary}
        underlineColorAndroid="transparent"
        {...inputProps}
        style={fieldText(inputProps.style ?? searchInputStyle)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    paddingHorizontal: Device.isSE ? 16 : 24,
    backgroundColor: EGeneralColors.white,
  },
  icon: { width: 24, height: 24, marginRight: 12, tintColor: EGeneralColors.primary },
});
