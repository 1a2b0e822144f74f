/*
 * Feeds the incoming lines and site widgets from the store to LineListPage and starts the loading
 * of lines, widgets and regions for a product. A pressed row opens the editing of its number, and
 * a button above the list leads to buying one. The search, the states and the layout are left to
 * the shared page.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { IButtonType, VeltoButton } from '@/components';
import { TImage } from '@/components/images';
import { StylesHelper } from '@/components/theme';
import { EStackNames } from '@/navigation/NavigationService';
import type { ScreenProps } from '@/navigation/screenNavigation';
import type { IncomingLine } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { noSalesProductId } from '@/services/noSalesProductId';
import { IVRAC } from '@/store/actionCreatorIndex';
import { getIncomingAndWidgetLines, getIncomingLinesRequestState, getProductId } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { LineListPage } from './LineListPage';
import { useLineLoading } from './useLineLoading';

const { title, buyNumber, noResults } = texts.dashboard.settings.connectedNumbers;
/**
 * Outside the component, like toItem, because the page memoises its sections on both; a new array
 * at each render would repeat the search.
 */
const searched = ['number_title', 'number_desc'] as const;

const toItem = (line: IncomingLine) => {
  // A widget is told by its number_type being equal to the catalogue's text for widgets, so that
  // text has to match what the lines carry.
  const isWidget = line.number_type === texts.api.widgets;
  return {
    line,
    icon: isWidget ? TImage.ic_widget : TImage.call,
    details: line.number_desc,
    isStatic: isWidget,
  };
};

/** All numbers and site widgets of the exchange, with what the company has noted on them. */
export function ConnectedNumbers({ navigation }: ScreenProps<'ConnectedNumbers'>) {
  const productId = useSelector(getProductId);

  // Only the state of the incoming lines is handed on. Widgets and regions are requested beside
  // them, but their own request states are not read here.
  const { state, load } = useLineLoading(useSelector(getIncomingLinesRequestState), (id) => [
    IVRAC.loadIncomeLinesStart(id, IScreensNames.ConnectedNumbers),
    IVRAC.loadWidgetsStart(id),
    IVRAC.loadRegionsStart(id),
  ]);

  const buy = () => {
    // Not awaited, so the next screen opens without waiting for the report.
    AnalyticsService.reportEvent(TEvent.Settings_Numbers_Buy);
    navigation.navigate(IScreensNames.RegionChange);
  };

  // For noSalesProductId the header is false, which leaves out the button and its padding.
  return (
    <LineListPage
      title={title}
      groups={useSelector(getIncomingAndWidgetLines)}
      searched={searched}
      toItem={toItem}
      state={state}
      onLoad={load}
      onOpen={(item) => navigation.navigate(IScreensNames.NumberEdit, { item, icon: TImage.call })}
      header={
        productId !== noSalesProductId && (
          <View style={styles.buy}>
            <VeltoButton type={IButtonType.main} title={buyNumber} onPress={buy} />
          </View>
        )
      }
      emptyText={noResults}
      stackName={EStackNames.SettingsStack}
    />
  );
}

const styles = StyleSheet.create({
  buy: { paddingVertical: 8, paddingHorizontal: StylesHelper.screenSide },
});
