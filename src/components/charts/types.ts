import type { dateUnit } from '@/texts/DateUtil';

export interface LineChartColumn {
  /** Quality, low-quality and missed calls. */
  values: number[];
  /** Handed back when the column is selected. */
  period: string;
  title: string;
}

export interface LineChartData {
  cols: LineChartColumn[];
  /** One for each series. */
  colors: string[];
  period: dateUnit;
}

export interface LineChartSelection {
  activeIndex?: number;
  selectedPeriod?: string;
}

export interface Series {
  index: number;
  title: string;
  color: string;
  /** One for each column. */
  values: number[];
}

/** Where the lines stand and how values turn into heights. */
export interface Plot {
  columnWidth: number;
  height: number;
  /** The empty band above. */
  top: number;
  /** The value at the upper edge. */
  maximum: number;
  /** How far each next series stands aside, so that equal lines stay visible. */
  shift: number;
}

export interface BarChartColumn {
  /** From the bottom up, one for each series. */
  values: number[];
  /** Stands under the bar. */
  title: string;
  /** The heading of its tooltip. */
  tooltipTitle: string;
}

export interface BarChartSeries {
  title: string;
  color: string;
}
