import { EGeneralColors, EViewColors } from '@/components/theme';
import type { IncomingRecallsRow, MissCategoryKey, QualityCallsDay } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { dateUnit } from '@/texts/DateUtil';

const { LightBorderSuccess, LightBorderWarning, LightBorderDanger, primary } = EGeneralColors;
const { qualityCalls, lowQualityCalls, notRingedUpCalls } =
  texts.dashboard.businessAnalytics.businessAnalyticsMain.qualityCallsReport;
const { recalledAndReached, recalledInVain } =
  texts.dashboard.businessAnalytics.businessAnalyticsMain.incomingRecallReport;
const { noCallbacks, successCallbacks } = texts.dashboard.missed;

/** One kind of calls over the report's period. */
export interface ChartSeries {
  graph_title: string;
  title: string;
  color: string;
  value: number;
}

export type SeriesOf<Row> = Omit<ChartSeries, 'value'> & { graph_title: keyof Row & string };

export const qualitySeries: readonly SeriesOf<Omit<QualityCallsDay, 'date'>>[] = [
  { graph_title: 'quality_calls_qty', title: qualityCalls, color: LightBorderSuccess },
  { graph_title: 'low_quality_calls_qty', title: lowQualityCalls, color: LightBorderWarning },
  { graph_title: 'missed_calls_qty', title: notRingedUpCalls, color: LightBorderDanger },
];

/** Whether missed calls were returned. */
export const recallSeries: readonly SeriesOf<IncomingRecallsRow>[] = [
  { graph_title: 'recalled', title: successCallbacks, color: primary },
  { graph_title: 'notcalled', title: noCallbacks, color: LightBorderDanger },
];

/** The same, and how the returned ones ended. */
export const recallOutcomeSeries: readonly SeriesOf<IncomingRecallsRow>[] = [
  { graph_title: 'notcalled', title: noCallbacks, color: LightBorderDanger },
  { graph_title: 'answered', title: recalledAndReached, color: LightBorderSuccess },
  { graph_title: 'notanswered', title: recalledInVain, color: LightBorderWarning },
];

const WEEK = 7;

/**
 * The rows that a period covers. A report of days answers for a shorter period, too, and the last row is today. With
 * `hasTotal` the first row sums up the others.
 */
export function getMutableDataArray<Row>(
  rows: readonly Row[],
  period: dateUnit,
  hasTotal = false,
): readonly Row[] {
  const days = hasTotal ? rows.slice(1) : rows;
  if (period === dateUnit.day) return days.slice(-1);
  return period === dateUnit.week ? days.slice(-WEEK) : days;
}

export const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);

export const sumSeries = <Row>(rows: readonly Row[], series: readonly SeriesOf<Row>[]): ChartSeries[] =>
  series.map((one) => ({ ...one, value: sum(rows.map((row) => Number(row[one.graph_title] ?? 0))) }));

/** Each stage of a missed call keeps its colour in every list and chart. */
export const reasonColors: Readonly<Record<MissCategoryKey, string>> = {
  dial: EViewColors.signUpHeaderBg,
  group: LightBorderWarning,
  ivr: LightBorderDanger,
  member: LightBorderSuccess,
};
