import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { Pressable, Retry, TextLoader } from '@/components';
import { useChange, useHandler } from '@/components/hooks';
import { ChartPieIcon } from '@/components/icons';
import {
  EFontWeight,
  EGeneralColors,
  ETextCategory,
  ETextColor,
  ETextColors,
  textStyles,
} from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { NavigationService } from '@/navigation/NavigationService';
import {
  ILoaderName,
  isRequestStateError,
  isRequestStateInitialOrLoading,
  widgetIncomingRecalls,
} from '@/server/loaders';
import type { IncomingRecallsRow } from '@/server/operations/models';
import { businessAnalyticsAC } from '@/store/actionCreatorIndex';
import { getGroupsAndNumbers } from '@/store/businessAnalytics/getGroupsAndNumbers';
import { getGroups, getNumbers } from '@/store/filters/pickerSelectors';
import { findOption } from '@/store/product/options';
import { useKnownProductInfo } from '@/store/product/useKnownProductInfo';
import {
  getAccount,
  getCallsFilter,
  getProductId,
  getWATSIncomingRecallsData,
  selectRequestState,
} from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { DateUtil, dateUnit } from '@/texts/DateUtil';
import { IScreensNames } from '@/texts/enumIndex';
import { IServices } from '@/texts/enums/services';
import { useLoadInFront } from '../useLoadInFront';
import { Card, cardStyles } from './Card';

const { title, description } = texts.dashboard.businessAnalytics;
const { notCalledBack, open, details } = texts.dashboard.home.analytics;
const { connected } = texts.api.graphService.codes;

const DELAY = 3000;
const getRequestState = selectRequestState(widgetIncomingRecalls.key);
const getNumbersState = selectRequestState(ILoaderName.AniNumbers);
const getGroupsState = selectRequestState(ILoaderName.GroupList);

const sum = (rows: readonly IncomingRecallsRow[], figure: 'recalled' | 'notcalled') =>
  rows.reduce((total, row) => total + Number(row[figure] ?? 0), 0);

/** The way to the analytics: how missed calls were followed up, or what the service would tell. */
export function BusinessAnalytics() {
  const account = useSelector(getAccount);
  const productInfo = useKnownProductInfo();
  const service = findOption(productInfo, IServices.BA_LITE);
  if (!service.code || account?.isInsufficientFunds) return null;
  return service.status === connected ? <Recalls /> : <Offer />;
}

/**
 * The exchange with its numbers and groups, once these have been read, well or not: the report is asked for by them, and
 * anew when there are others.
 */
function useListedProduct() {
  const numbers = useSelector(getNumbers).numbers.join();
  const groups = useSelector(getGroups).numbers.join();
  const productId = useSelector(getProductId);
  const areListsRead = !isRequestStateInitialOrLoading(
    useSelector(getNumbersState),
    useSelector(getGroupsState),
  );
  const [listed, setListed] = useState<string>();
  useEffect(() => {
    if (areListsRead || !productId) setListed(productId);
  }, [areListsRead, productId]);
  return productId && listed === productId ? [productId, numbers, groups].join(' ') : undefined;
}

function Recalls() {
  const productId = useSelector(getProductId);
  const { getState } = useStore<RootState>();
  const dispatch = useDispatch();
  const unit = useSelector(getCallsFilter) || dateUnit.day;
  const received = useSelector(getWATSIncomingRecallsData);
  const [former, setFormer] = useState<typeof received>();
  const requestState = useSelector(getRequestState);

  const load = useHandler(() => {
    const dates = DateUtil.getParamsByFilterPeriod(unit);
    if (!productId || !dates) return;
    const { numbers, groups } = getGroupsAndNumbers(getState());
    dispatch(
      businessAnalyticsAC.incomingRecalls({
        product_id: productId,
        lines: numbers.numbers,
        group_ids: groups.numbers,
        start_date: dates.startDate,
        end_date: dates.endDate,
        isWidget: true,
      }),
    );
  });
  const isAsked = useLoadInFront({ about: useListedProduct(), delay: DELAY, load });
  useChange(unit, () => {
    setFormer(received);
    if (isAsked) load();
  });

  // Another period's figures must not stand for this one's, whether its own are on their way or failed.
  const data = received === former ? undefined : received;

  // The first row is the whole period, the others are its days.
  const [total, ...days] = data?.incomingRecallsResult?.data ?? [];
  const recalled = sum(days, 'recalled');
  const notCalled = sum(days, 'notcalled');

  if (!total && isRequestStateError(requestState)) {
    return (
      <Card style={styles.card}>
        <Retry onPress={load} />
      </Card>
    );
  }
  return (
    <Pressable
      onPress={() => NavigationService.navigate(IScreensNames.BusinessAnalytics)}
      style={[cardStyles.card, styles.card]}
    >
      <VeltoText numberOfLines={2} style={styles.caption}>
        {notCalledBack}
      </VeltoText>
      {data ? (
        <View style={styles.figures}>
          <VeltoText category={ETextCategory.titleLarge} color={ETextColor.primary}>
            {notCalled}
          </VeltoText>
          <VeltoText style={[styles.difference, recalled <= notCalled && styles.bad]}>
            {recalled - notCalled}
          </VeltoText>
        </View>
      ) : (
        <TextLoader width={60} height={26} />
      )}
      <View style={styles.track}>
        {total && (
          <View
            style={[styles.part, { width: `${Math.min(Number(total.notcalled_rate ?? 0) * 100, 100)}%` }]}
          />
        )}
      </View>
      <VeltoText style={styles.link}>{open}</VeltoText>
    </Pressable>
  );
}

const Offer = () => (
  <Pressable
    onPress={() => NavigationService.navigate(IScreensNames.BusinessAnalyticsUpSale)}
    style={[cardStyles.card, styles.card, styles.offer]}
  >
    <View style={styles.texts}>
      <VeltoText category={ETextCategory.headline} color={ETextColor.primary}>
        {title(false)}
      </VeltoText>
      <VeltoText style={styles.caption}>{description(false)}</VeltoText>
      <VeltoText style={styles.link}>{details}</VeltoText>
    </View>
    <ChartPieIcon fillBg="#FF9E0B" fillAscent={EGeneralColors.white} />
  </Pressable>
);

const styles = StyleSheet.create({
  card: { justifyContent: 'center', minHeight: 120 },
  caption: textStyles.note,
  figures: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  difference: {
    fontSize: 15,
    lineHeight: 20,
    fontWeight: EFontWeight.bold,
    color: EGeneralColors.LightBorderSuccess,
  },
  bad: { color: EGeneralColors.LightBorderDanger },
  track: { height: 3, marginVertical: 8, backgroundColor: '#c2c2c2' },
  part: { height: 3, backgroundColor: EGeneralColors.LightBorderDanger },
  link: { marginTop: 8, fontSize: 15, lineHeight: 20, color: ETextColors.success },
  offer: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  texts: { flex: 1 },
});
