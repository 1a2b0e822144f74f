/*
 * Draws the rows it is given as one titled group on a page that can be refreshed, and lays the
 * loader over them while busy. It neither reads the store nor navigates.
 */
import { StyleSheet, View } from 'react-native';
import { MainLoader, MenuGroup, type MenuRow, Page } from '@/components';
import texts from '@/texts/catalogue';

interface ATSSettingsViewProps {
  rows: MenuRow[];
  /** Covers the rows: the screens behind them would open without their data. */
  isBusy: boolean;
  onRefresh: () => void;
}

const { title, titleBlock } = texts.dashboard.settings.ats;

export const ATSSettingsView = ({ rows, isBusy, onRefresh }: ATSSettingsViewProps) => (
  <Page title={title} onRefresh={onRefresh}>
    <View style={styles.menu}>
      <MenuGroup title={titleBlock} rows={rows} />
      {isBusy && <MainLoader isContained />}
    </View>
  </Page>
);

const styles = StyleSheet.create({
  menu: { flexGrow: 1 },
});
