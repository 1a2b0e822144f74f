/*
 * Draws the settings page with its own navigation bar and scroll view: the groups in the order
 * given, then the log-off button, then the environment selector. It keeps no state, and presses go
 * straight to the callbacks handed in.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { navBar as NavBar } from '@/components/navBar';
import { MenuGroup, type MenuGroupProps } from '@/components/SettingsGroup';
import { EGeneralColors, EViewColors } from '@/components/theme';
import { Pressable } from '@/components/touchables';
import { VeltoText } from '@/components/VeltoText';
import { EnvSelector } from '@/screens/EnvSelector';
import texts from '@/texts/catalogue';

interface MainSettingsMenuProps {
  title?: string;
  /**
   * The titles have to differ, because they are the React keys of the groups.
   */
  groups: MenuGroupProps[];
  /**
   * Runs at the press itself; a question beforehand is up to the caller.
   */
  onLogOff: () => void;
  onEnvChange: () => void;
}

/**
 * Only the top edge gets a safe-area inset. At the bottom the scrolled content has just its own
 * padding of 24.
 */
export const MainSettingsMenu = ({ title, groups, onLogOff, onEnvChange }: MainSettingsMenuProps) => (
  <SafeAreaView edges={['top']} style={styles.page}>
    <NavBar hidesBackButton title={title} />
    <ScrollView contentContainerStyle={styles.content}>
      {groups.map((group) => (
        <MenuGroup key={group.title} {...group} />
      ))}
      <Pressable activeOpacity={0.6} onPress={onLogOff} style={styles.logOff}>
        <VeltoText style={styles.logOffText}>{texts.logout.btn}</VeltoText>
      </Pressable>
      <EnvSelector afterChangeAction={onEnvChange} style={styles.envSelector} />
    </ScrollView>
  </SafeAreaView>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: EViewColors.settingsBackground },
  content: { paddingBottom: 24 },
  logOff: { alignItems: 'center', justifyContent: 'center', minHeight: 44, marginTop: 6 },
  logOffText: { fontSize: 15, lineHeight: 20, color: EGeneralColors.error },
  envSelector: { marginTop: 24, marginHorizontal: 16 },
});
