/*
 * Reduces the rows of a report to one value per series and hands these, with their total, to the
 * summary inside a ReportCard. The request state of the loader decides whether the summary looks
 * loading.
 */
import { useSelector } from 'react-redux';
import { isRequestStateInitialOrLoading, type Loader } from '@/server/loaders';
import { filterScreenPeriod, selectRequestState } from '@/store/selectorIndex';
import { getMutableDataArray, type SeriesOf, sum, sumSeries } from '../series';
import { useRetry } from '../useRetry';
import { ReportCard, type ReportCardProps } from './ReportCard';
import { SeriesSummary } from './SeriesSummary';

interface SeriesCardProps<Row> extends Pick<ReportCardProps, 'title' | 'subtitle' | 'onPress'> {
  /** Missing before the first answer. */
  rows?: readonly Row[];
  /** The first row sums up the others. */
  hasTotal?: boolean;
  series: readonly SeriesOf<Row>[];
  loader: Loader;
  toAction: Parameters<typeof useRetry>[1];
}

/** A report as the sums of its series. The filter bar asks for it. */
export function SeriesCard<Row>(props: SeriesCardProps<Row>) {
  const { rows, hasTotal, series, loader, toAction, ...card } = props;
  const period = useSelector(filterScreenPeriod);
  const requestState = useSelector(selectRequestState(loader.key));
  // Missing rows count as an empty list here, while hasAnswer below tests rows itself. The two
  // must stay apart: after a failure ReportCard hides the summary only if no answer has ever come.
  const data = sumSeries(getMutableDataArray(rows ?? [], period, hasTotal), series);
  // Values of 12, 5 and 3 make 20. A total of 0 disables the press and hides the chevron.
  const total = sum(data.map(({ value }) => value));
  return (
    <ReportCard
      {...card}
      hasFigures={total > 0}
      onRetry={useRetry(loader, toAction)}
      hasAnswer={rows !== undefined}
    >
      <SeriesSummary data={data} total={total} isLoading={isRequestStateInitialOrLoading(requestState)} />
    </ReportCard>
  );
}
