/*
 * Sums up the reasons for missed calls on a card, which opens the detailed screen when pressed. It
 * requests the report for the current period and filter, then shows a skeleton, the list or a
 * retry depending on the request state. The list reads its figures from the store by itself; the
 * card reads only the total, to tell whether there is an answer and whether it holds any calls.
 */
import { StyleSheet, View } from 'react-native';
import { shallowEqual, useDispatch, useSelector } from 'react-redux';
import { TextLoader } from '@/components';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import {
  isRequestStateError,
  isRequestStateInitial,
  isRequestStateLoading,
  missedCallsReasonsLoader,
} from '@/server/loaders';
import { Device } from '@/services/Device';
import { businessAnalyticsAC } from '@/store/actionCreatorIndex';
import {
  filterScreenPeriod,
  getBusinessAnalyticFilters,
  getMissedCallsReasonsReportChartData,
  selectRequestState,
} from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { useReport } from '../useReport';
import { MissedCallsReasonsList } from './MissedCallsReasonsList';
import { ReportCard } from './ReportCard';

const { title, subtitle } = texts.dashboard.businessAnalytics.businessAnalyticsMain.missedCallsReasonsReport;
const getRequestState = selectRequestState(missedCallsReasonsLoader.key);

interface CardProps {
  navigation: ScreenNavigation;
}

/** Why calls get lost. The card asks for the report on behalf of the screens behind it, too. */
export function MissedCallsReasonsReport({ navigation }: CardProps) {
  const dispatch = useDispatch();
  const period = useSelector(filterScreenPeriod);
  // With shallowEqual, a new filter object with equal fields keeps the old reference. The filter
  // is one of the values given to useReport, so a mere copy does not look like a change there.
  const filter = useSelector(getBusinessAnalyticFilters, shallowEqual);
  const { total } = useSelector(getMissedCallsReasonsReportChartData);
  const requestState = useSelector(getRequestState);
  // Before a request has started, the skeleton appears only if no total is known; figures already
  // in the store are shown at once. A running request brings the skeleton back even over known
  // figures.
  const isLoading =
    isRequestStateLoading(requestState) || (isRequestStateInitial(requestState) && total === undefined);

  const load = () => {
    dispatch(businessAnalyticsAC.getMissedReasons({ ...filter, period }));
  };
  useReport([period, filter], load);

  // A total of 0 and a missing one differ: 0 is an answer without figures, undefined is no answer
  // at all.
  return (
    <ReportCard
      title={title}
      subtitle={subtitle}
      onPress={() => navigation.navigate('MissedCallsReasonsDetails')}
      hasFigures={Boolean(total)}
      onRetry={isRequestStateError(requestState) ? load : undefined}
      hasAnswer={total !== undefined}
    >
      {isLoading ? (
        <View style={styles.loader}>
          <View style={styles.block}>
            <TextLoader height={BLOCK} />
          </View>
          <View style={styles.skeleton}>
            <TextLoader height={24} />
            <TextLoader height={24} />
            <TextLoader height={24} />
          </View>
        </View>
      ) : (
        <MissedCallsReasonsList />
      )}
    </ReportCard>
  );
}

/**
 * Side of the square in the skeleton. The column beside it stretches to the same height and
 * spreads its three bars of 24 over it: at 128 that leaves two gaps of 28, at 112 two of 20.
 */
const BLOCK = Device.isSE ? 112 : 128;

const styles = StyleSheet.create({
  loader: { flexDirection: 'row', gap: 16, marginTop: 16 },
  block: { width: BLOCK },
  skeleton: { flex: 1, justifyContent: 'space-between' },
});
