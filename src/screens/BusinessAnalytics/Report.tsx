/*
 * Lists the calls lost for one reason, a page at a time, under a header with their number and
 * total duration. The route parameters choose the reason, and a snapshot of the filters taken on
 * opening fixes the days and numbers. LongList asks for the next page or a retry through the same
 * loadData; the answer goes into the store and comes back through a selector. That place in the
 * store is shared by all reasons, so a local flag keeps its content hidden until this screen's
 * first page has arrived. A pressed row is handed whole to the ReportDetail screen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector, useStore } from 'react-redux';
import { LongList, Page, Pressable, TextLoader } from '@/components';
import { EGeneralColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { isRequestStateInitialOrLoading, missedCallsReasonsHistory } from '@/server/loaders';
import { type CallHistoryEntry, EMissCategory } from '@/server/operations/models';
import { businessAnalyticsAC } from '@/store/actionCreatorIndex';
import { getDateFromPeriodRange } from '@/store/businessAnalytics/getDateFromPeriodRange';
import { useLoadDataByAction } from '@/store/hooks/useLoadDataByAction';
import { useOtherExchange } from '@/store/hooks/useOtherExchange';
import {
  filterScreenPeriod,
  getBusinessAnalyticFilters,
  getMissedCallsReasonsHistory,
  getProductId,
} from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { calculateSubtitle, getMinSec } from '@/texts/format';

const {
  report: title,
  min: minutes,
  sec: seconds,
  businessAnalyticsMain,
} = texts.dashboard.businessAnalytics;
const { total } = businessAnalyticsMain.missedCallsReasonsReport;

const PAGE = 100;
const ROW = 102;
/**
 * One constant array, so that the list receives the same reference on each render while it has no
 * calls of its own.
 */
const noCalls: CallHistoryEntry[] = [];

/** The calls that one reason has cost. */
export function Report({ navigation, route }: ScreenProps<'Report'>) {
  const { reason, description, code } = route.params;
  // The store is read directly and not through a selector: the filters are needed once, and later
  // changes to them must not alter the request between two pages.
  const { getState } = useStore<RootState>();
  // All pages are of the same days and numbers, whatever happens meanwhile.
  const [request] = useState(() => toRequest(getState()));
  // The snapshot would go on asking with the product_id it was made with, so the screen closes
  // here and does not try to refresh itself.
  useOtherExchange(() => navigation.goBack());
  const { total_count, total_duration, report } = useSelector(getMissedCallsReasonsHistory);
  /** Until the first page has come, the store holds the calls of another reason. */
  const [hasOwnCalls, setHasOwnCalls] = useState(false);
  // The length of this array is also the next offset, so hiding foreign calls matters for loading
  // as well. With 40 leftover rows counted, the first request would start at offset 40 and miss
  // the beginning of the list.
  const calls = hasOwnCalls ? report : noCalls;

  const { loadData, requestState } = useLoadDataByAction({
    loader: missedCallsReasonsHistory,
    loadOnStart: true,
    // Once set, the flag stays set while the screen is mounted. A failed first page leaves it
    // false, so the retry starts from offset 0 again.
    onSuccessLoad: () => setHasOwnCalls(true),
    // Runs for the first page, for further pages and for retries. With 200 calls shown it asks for
    // up to 100 more from offset 200. The reason is upper-cased to find the enum member, 'dial'
    // becoming DIAL; the cast silences the compiler, so a reason without a member would give
    // undefined.
    dispatchFn: () =>
      businessAnalyticsAC.missedCallsReasonsHistory({
        ...request,
        limit: PAGE,
        offset: calls.length,
        miss_category: EMissCategory[reason.toUpperCase() as keyof typeof EMissCategory],
        end_reason: code,
      }),
  });

  const { min, sec } = getMinSec(total_duration);
  // The totals give way to a loader during each request, further pages included. After a failed
  // first page they stay hidden, because the store may still hold the totals of another reason.
  // More pages are offered while total_count exceeds the rows shown: 250 against 200 asks again,
  // 250 against 250 stops.
  return (
    <Page
      title={title}
      subTitle={calculateSubtitle(request.period, request.dateRange)}
      background={EGeneralColors.white}
      scrolls={false}
      top={
        <View style={styles.top}>
          <VeltoText accessibilityRole="header" style={styles.heading}>
            {description}
          </VeltoText>
          {isRequestStateInitialOrLoading(requestState) ? (
            <TextLoader height={24} />
          ) : (
            hasOwnCalls && (
              <View style={styles.totals}>
                <VeltoText style={styles.text}>{`${total} ${total_count}`}</VeltoText>
                <VeltoText style={styles.text}>{`${min}${minutes} ${sec}${seconds}`}</VeltoText>
              </View>
            )
          )}
        </View>
      }
    >
      <LongList
        items={calls}
        getKey={getKey}
        Row={Item}
        rowProps={{ onPress: (itemData) => navigation.navigate('ReportDetail', { itemData }) }}
        rowHeight={ROW}
        state={requestState}
        onRetry={loadData}
        hasMore={total_count > calls.length}
        onMore={loadData}
        emptyText={texts.global.emptyData}
      />
    </Page>
  );
}

/**
 * Gathers what stays the same for all pages; the limit, offset and reason are added with each
 * request. The period and dateRange are kept beside the computed dates because the subtitle is
 * built from them, so it names the same days that were asked for.
 */
function toRequest(state: RootState) {
  const { numbers, group_ids, dateRange } = getBusinessAnalyticFilters(state);
  const period = filterScreenPeriod(state);
  const { startDateFilter, endDateFilter } = getDateFromPeriodRange(period, { dateRange });
  return {
    product_id: getProductId(state) ?? '',
    start_date: startDateFilter,
    end_date: endDateFilter,
    lines: numbers,
    group_ids,
    period,
    dateRange,
  };
}

/**
 * The list tells rows apart by this id, so it has to be unique across all loaded pages.
 */
const getKey = ({ context_id }: CallHistoryEntry) => context_id;

interface ItemProps {
  item: CallHistoryEntry;
  onPress: (call: CallHistoryEntry) => void;
}

/**
 * The row sets no height of its own: the list gives it the fixed ROW. That is why each text is
 * held to one line, as a wrapped number or description would not fit.
 */
const Item = ({ item, onPress }: ItemProps) => (
  <Pressable onPress={() => onPress(item)} style={styles.item}>
    {Boolean(item.external_number) && (
      <VeltoText numberOfLines={1} style={styles.text}>
        {item.external_number}
      </VeltoText>
    )}
    <VeltoText numberOfLines={1} style={[styles.text, styles.secondary]}>
      {item.internal_number_desc}
    </VeltoText>
    <VeltoText numberOfLines={1} style={[styles.text, styles.secondary]}>
      {item.context_start_time}
    </VeltoText>
  </Pressable>
);

const styles = StyleSheet.create({
  top: { gap: 8, padding: 16, paddingBottom: 12 },
  heading: textStyles.heading,
  totals: { flexDirection: 'row', justifyContent: 'space-between', gap: 12, minHeight: 24 },
  text: textStyles.row,
  secondary: { color: EGeneralColors.secondary },
  item: { flex: 1, justifyContent: 'center', gap: 4, paddingHorizontal: 16 },
});
