/*
 * Draws the settings page inside the shared Page: the menu groups, the log-off button and the
 * environment selector, in this order. It holds no state and leaves the log-off and the reaction
 * to a changed environment to its caller.
 */
import { StyleSheet } from 'react-native';
import { EnvSelector } from '@/blocks/EnvSelector';
import { MenuGroup, type MenuGroupProps, Page, Pressable } from '@/components';
import { EGeneralColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';

interface MainSettingsViewProps {
  title?: string;
  /**
   * Each title is also a React key, so no two groups may share one.
   */
  groups: MenuGroupProps[];
  onLogOff: () => void;
  onEnvChange: () => void;
}

export const MainSettingsView = ({ title, groups, onLogOff, onEnvChange }: MainSettingsViewProps) => (
  <Page isTabRoot title={title}>
    {groups.map((group) => (
      <MenuGroup key={group.title} {...group} />
    ))}
    <Pressable onPress={onLogOff} style={styles.logOff}>
      <VeltoText style={styles.logOffText}>{texts.logout.btn}</VeltoText>
    </Pressable>
    <EnvSelector afterChangeAction={onEnvChange} style={styles.envSelector} />
  </Page>
);

/**
 * The negative top margin draws the log-off button 10 points closer to what stands above it.
 */
const styles = StyleSheet.create({
  logOff: { alignItems: 'center', justifyContent: 'center', minHeight: 44, marginTop: -10 },
  logOffText: { fontSize: 15, lineHeight: 20, color: EGeneralColors.error },
  envSelector: { marginTop: 8 },
});
