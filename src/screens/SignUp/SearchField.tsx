/*
 * Wraps the shared text input with a search icon on the left and, once there is text, an icon that
 * clears it. The text belongs to the owner, which has to empty it in onClear. The other props are
 * spread last, so an owner can override what is set here.
 */
import { StyleSheet, View } from 'react-native';
import { VeltoTextInput, type VeltoTextInputProps } from '@/components';
import { TImage } from '@/components/images';
import { ETabBarColors, StylesHelper } from '@/components/theme';
import texts from '@/texts/catalogue';

interface SearchFieldProps extends VeltoTextInputProps {
  onClear: () => void;
}

/** The field above a list that it searches. */
export const SearchField = ({ onClear, value, ...props }: SearchFieldProps) => (
  <View style={styles.place}>
    <VeltoTextInput
      newStyle
      autoCorrect={false}
      value={value}
      leftIcon={TImage.ic_search_icon}
      rightIcon={value ? TImage.ic_close : undefined}
      rightIconTintColor={ETabBarColors.iconInactive}
      rightIconLabel={texts.global.reset}
      onRightIconPress={value ? onClear : undefined}
      {...props}
    />
  </View>
);

const styles = StyleSheet.create({
  place: { paddingVertical: 16, paddingHorizontal: StylesHelper.screenSide },
});
