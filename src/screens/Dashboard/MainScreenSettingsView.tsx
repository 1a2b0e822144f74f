/*
 * Draws the cards as one rounded group of draggable rows, each with a handle, a title and a
 * switch. It keeps no state: a switch or a finished move goes up through the callbacks, and the
 * new order comes back in `widgets`.
 */
import { StyleSheet, View } from 'react-native';
import { DraggableList, Page, SettingsGroup, VeltoSwitch } from '@/components';
import { EGeneralColors, EViewColors, StylesHelper, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { MainScreenWidget } from '@/services/mainScreenWidgets';
import texts from '@/texts/catalogue';

/**
 * `widgets` holds just the cards to show, and `onReorder` gives back that same selection in its
 * new order, so the owner has to merge it with the hidden ones. Tags serve as row keys and must be
 * unique.
 */
interface MainScreenSettingsViewProps {
  widgets: readonly MainScreenWidget[];
  onSwitch: (tag: string, isActive: boolean) => void;
  onReorder: (widgets: MainScreenWidget[]) => void;
}

const { mainScreen, mainScreenTitle } = texts.dashboard.settings;

/**
 * A row learns from `previous` and `next` whether it is at an end of the group. The line below it
 * is left out on the last row and while the row is lifted, when it would separate nothing.
 */
export const MainScreenSettingsView = ({ widgets, onSwitch, onReorder }: MainScreenSettingsViewProps) => (
  <Page title={mainScreen}>
    <SettingsGroup title={mainScreenTitle}>
      <DraggableList
        items={widgets}
        getKey={({ tag }) => tag}
        getName={({ title }) => title}
        onReorder={onReorder}
        renderItem={({ tag, title, isActive }, { handle, previous, next, isLifted }) => (
          <View style={[styles.row, !previous && styles.first, !next && styles.last]}>
            {handle}
            <VeltoText style={styles.title}>{title}</VeltoText>
            <VeltoSwitch
              accessibilityLabel={title}
              value={isActive}
              onValueChange={(value) => onSwitch(tag, value)}
            />
            {next && !isLifted && <View style={styles.line} />}
          </View>
        )}
      />
    </SettingsGroup>
  </Page>
);

/**
 * Applied to the outer corners alone. A single row is both first and last, and gets all four.
 */
const RADIUS = 12;
/** Of the title, and with it of the lines between the rows: 65 from the screen's edge. */
const TEXT_LEFT = 65 - StylesHelper.screenSide;

/**
 * The title starts at TEXT_LEFT if the handle is 44 wide: 4 of padding, 44, and a margin of
 * TEXT_LEFT - 48. Whoever changes one of these has to change the others, or the lines no longer
 * begin under the titles.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    paddingLeft: 4,
    paddingRight: 16,
    backgroundColor: EGeneralColors.white,
  },
  first: { borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS },
  last: { borderBottomLeftRadius: RADIUS, borderBottomRightRadius: RADIUS },
  title: { ...textStyles.row, flex: 1, marginVertical: 12, marginLeft: TEXT_LEFT - 48, marginRight: 8 },
  line: {
    position: 'absolute',
    left: TEXT_LEFT,
    right: 0,
    bottom: 0,
    height: 1,
    backgroundColor: EViewColors.lightBorder,
  },
});
