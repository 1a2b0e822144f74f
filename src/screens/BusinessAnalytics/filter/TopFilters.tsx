import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { CalendarFilter, type ChosenRange } from '@/blocks/Period';
import { Dropdown } from '@/components';
import { useIsInFront } from '@/components/hooks';
import { StylesHelper } from '@/components/theme';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { appAC, businessAnalyticsAC } from '@/store/actionCreatorIndex';
import { setPeriod } from '@/store/feature/periodSlice';
import { getGroups, getNumbers } from '@/store/filters/pickerSelectors';
import { findOption } from '@/store/product/options';
import { useKnownProductInfo } from '@/store/product/useKnownProductInfo';
import { filterScreenPeriod, getBusinessAnalyticFilters } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { dateUnit } from '@/texts/DateUtil';
import { IServices } from '@/texts/enums/services';
import { capitalize } from '@/texts/format';
import { useReport } from '../useReport';
import { chipStyles, FilterChip } from './FilterChip';
import { keepPeriod, readPeriod, UNITS } from './keptPeriod';
import { useListPicker } from './useListPicker';

const { filter: filterTexts } = texts.dashboard.businessAnalytics.businessAnalyticsMain;
const PERIODS = UNITS.map((unit) => capitalize(texts.periods[unit]));

const holdsAll = (chosen: readonly string[], all: readonly string[]) =>
  all.every((id) => chosen.includes(id));

interface TopFiltersProps {
  /** Gives the calendar its id. */
  screen: ComponentProps<typeof CalendarFilter>['screen'];
  /** The screen below has asked for the reports: this bar only changes them, or renews them on another day. */
  notUpdate?: boolean;
  /** On the grey page, not on a white one. */
  inverted?: boolean;
  /** One more chip, the first one. */
  childText?: string;
  childHandler?: () => void;
}

/** What all reports cover: a period, numbers and groups. */
export function TopFilters(props: TopFiltersProps) {
  const { screen, notUpdate = false, inverted = true, childText, childHandler } = props;
  const dispatch = useDispatch();
  const filter = useSelector(getBusinessAnalyticFilters);
  const period = useSelector(filterScreenPeriod);
  const numbers = useSelector(getNumbers);
  const groups = useSelector(getGroups);
  const service = findOption(useKnownProductInfo(), IServices.BA_LITE);
  const isConnected = service.status === texts.api.graphService.codes.connected;
  const everything = { numbers: numbers.numbers, group_ids: groups.numbers };

  const [isCalendarVisible, setIsCalendarVisible] = useState(false);
  const picker = useListPicker(filter, { numbers, group_ids: groups });

  const runs = useRef(0);
  useEffect(
    () => () => {
      runs.current = -1;
    },
    [],
  );
  /** All that the reports could cover when they were last asked for. */
  const known = useRef<typeof everything & { productId: string }>(undefined);

  const openReports = async (productId: string) => {
    const run = ++runs.current;
    // Another tab of the browser may have chosen another period since, but not for the reports that are open here.
    const kept = await readPeriod();
    if (run !== runs.current) return;
    known.current = { ...everything, productId };
    const unit = kept.period ?? dateUnit.month;
    dispatch(setPeriod(kept.period));
    dispatch(appAC.readShown(['aniNumbers', 'groups']));
    dispatch(
      businessAnalyticsAC.setFilter({ ...filter, ...everything, period: unit, dateRange: kept.dateRange }),
    );
  };

  /** Numbers and groups come and go while the reports are open. Who has chosen some of them keeps these. */
  const renewLists = (before: typeof everything) => {
    const renew = (list: keyof typeof everything) => {
      const left = filter[list].filter((id) => everything[list].includes(id));
      return left.length === 0 || holdsAll(filter[list], before[list]) ? everything[list] : left;
    };
    const lists = { numbers: renew('numbers'), group_ids: renew('group_ids') };
    dispatch(businessAnalyticsAC.setFilter({ ...filter, ...lists, period }));
  };

  useReport([numbers.numbers.join(), groups.numbers.join()], (productId, isNewDay) => {
    const before = known.current;
    if (isNewDay) dispatch(businessAnalyticsAC.setFilter({ ...filter, period }));
    if (isNewDay || notUpdate) return;
    if (before?.productId !== productId) return openReports(productId);
    known.current = { ...everything, productId };
    renewLists(before);
  });

  const handleSelectPeriod = (index: number) => {
    const unit = UNITS[index];
    if (unit === dateUnit.period) {
      setIsCalendarVisible(true);
      return;
    }
    AnalyticsService.reportEvent(TEvent.Dashboard_Missed, { period: unit });
    if (period === dateUnit.period) {
      dispatch(businessAnalyticsAC.setFilter({ ...filter, ...everything, period: unit }));
    } else {
      // Its employees and unique numbers can't be cut out of a longer answer. The other reports cover a month or ask by themselves.
      dispatch(businessAnalyticsAC.getQualityCalls({ ...filter, period: unit }));
    }
    dispatch(setPeriod(unit));
    keepPeriod(unit);
  };

  const calendarSubmit = (isConfirmed: boolean, dateRange?: ChosenRange) => {
    setIsCalendarVisible(false);
    if (!isConfirmed || !dateRange) return;
    picker.forget();
    keepPeriod(dateUnit.period, dateRange);
    dispatch(setPeriod(dateUnit.period));
    dispatch(businessAnalyticsAC.setFilter({ ...filter, period: dateUnit.period, dateRange }));
  };

  const renderListChip = (list: keyof typeof everything, all: string, count: (chosen: number) => string) => {
    const { length } = filter[list];
    return (
      isConnected &&
      length > 0 && (
        <FilterChip
          text={holdsAll(filter[list], everything[list]) ? all : count(length)}
          inverted={inverted}
          onPress={() => picker.open(list)}
        />
      )
    );
  };

  return (
    <View style={styles.bar}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.chips}
      >
        {childText && childHandler && (
          <FilterChip text={childText} inverted={inverted} onPress={childHandler} />
        )}
        <Dropdown
          list={PERIODS}
          selectedIndex={(UNITS as readonly dateUnit[]).indexOf(period)}
          onChange={handleSelectPeriod}
          parentStyles={[chipStyles.chip, styles.period, inverted && chipStyles.inverted]}
        />
        {renderListChip('numbers', filterTexts.allNumbers, filterTexts.calcNumbers)}
        {renderListChip('group_ids', filterTexts.allGroups, filterTexts.calcGroups)}
      </ScrollView>
      <CalendarOfScreen
        isFilterVisible={isCalendarVisible}
        closeCalendar={calendarSubmit}
        screen={screen}
        period={period === dateUnit.period ? filter.dateRange : undefined}
      />
      {picker.sheet}
    </View>
  );
}

/** Two screens that lie on one another share the calendar's id: only the one in front shows it. */
function CalendarOfScreen(props: ComponentProps<typeof CalendarFilter>) {
  return useIsInFront() && <CalendarFilter {...props} />;
}

const side = StylesHelper.screenSide;

const styles = StyleSheet.create({
  // The chips scroll from edge to edge.
  bar: { minHeight: 32, marginHorizontal: -side },
  // The list's own text keeps its distance.
  period: { gap: 1 },
  chips: { gap: 8, paddingHorizontal: side },
});
