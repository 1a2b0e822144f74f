/*
 * Draws a white strip, at least 44 high, with the word for the account and the `control` value
 * that the store holds for it. While no account is loaded, the word stands alone.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { EGeneralColors, ETextColors, EViewColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { Device } from '@/services/Device';
import { getAccount } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';

/** Whose account it is that a notice speaks of. */
export const navHeader = function NavHeader() {
  const account = useSelector(getAccount);
  return (
    <View style={styles.header}>
      <VeltoText style={styles.text}>{`${texts.global.account} ${account?.control ?? ''}`}</VeltoText>
    </View>
  );
};

const styles = StyleSheet.create({
  header: {
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: Device.isX ? 24 : 16,
    borderBottomWidth: 1,
    borderBottomColor: EViewColors.border,
    backgroundColor: EGeneralColors.white,
  },
  text: { fontSize: 15, lineHeight: 20, color: ETextColors.hint },
});

/**
 * The same component under a capital letter: JSX takes a lowercase tag for a built-in element.
 */
export { navHeader as NavHeader };
