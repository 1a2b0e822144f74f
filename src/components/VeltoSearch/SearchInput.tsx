import { Image, StyleSheet, TextInput, type TextInputProps, TouchableOpacity, View } from 'react-native';
import { Device } from '@/app/Device';
import texts from '@/texts/catalogue';
import { imageSources, TImage } from '../images';
import { EGeneralColors, ETextColors } from '../theme';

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
          hitSlop={10}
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
        style={styles.input}
        {...inputProps}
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
  input: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    padding: 0,
    fontSize: 15,
    color: ETextColors.dark,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
