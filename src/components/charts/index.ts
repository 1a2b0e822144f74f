export { LineChart, type LineChartProps } from './LineChart';
export { PieChart, type PieChartProps, type PieSlice } from './PieChart';
export type { LineChartColumn, LineChartData, LineChartSelection } from './types';
