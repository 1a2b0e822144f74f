/*
 * Draws a dark bar with a search field and a button for adding. The typed text belongs to the
 * parent: it comes in as `text` and each change goes out through `onChange`, so the field keeps a
 * new letter only if the parent passes it back. Focus and blur report to the tab bar hook whether
 * the field is in use.
 */
import { StyleSheet, View } from 'react-native';
import { Pressable, SearchInput, VeltoImage } from '@/components';
import { useTabBarRoom } from '@/components/hooks';
import { TImage } from '@/components/images';
import { EGeneralColors, ETextColors } from '@/components/theme';
import { EStackNames } from '@/navigation/NavigationService';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';

interface SearchHeaderProps {
  text: string;
  /**
   * Also called with an empty text when the field is reset.
   */
  onChange: (text: string) => void;
  onAdd: () => void;
}

export function SearchHeader({ text, onChange, onAdd }: SearchHeaderProps) {
  // Focus passes true and blur passes false, so the two handlers must stay a pair.
  const setHasKeyboard = useTabBarRoom(EStackNames.EmployeesStack);
  return (
    <View style={styles.header}>
      <View style={styles.search}>
        <SearchInput
          isOnDark
          placeholder={texts.employees.searchPlaceholder}
          value={text}
          onChangeText={onChange}
          onReset={() => onChange('')}
          onFocus={() => setHasKeyboard(true)}
          onBlur={() => setHasKeyboard(false)}
        />
      </View>
      <Pressable accessibilityLabel={texts.global.add} onPress={onAdd} style={styles.add}>
        <VeltoImage name={TImage.add_users} style={styles.icon} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', backgroundColor: ETextColors.dark },
  search: { flex: 1 },
  // The window in the hint about creating a group shows just this button.
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    marginRight: Device.isSE ? 6 : 10,
  },
  icon: { width: 24, height: 24, tintColor: EGeneralColors.white },
});
