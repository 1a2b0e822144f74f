export { LineChart, type LineChartProps } from './LineChart';
export { PieChart, type PieChartProps, type PieSlice } from './PieChart';
export { StackedBarChart, type StackedBarChartProps } from './StackedBarChart';
export { TooltipBaGraph, type TooltipBaGraphProps } from './TooltipBaGraph';
export type {
  BarChartColumn,
  BarChartSeries,
  LineChartColumn,
  LineChartData,
  LineChartSelection,
} from './types';
