import { dateUnit } from '@/texts/DateUtil';

const DAY = [0, 3, 7, 11, 15, 19, 23];
const MONTH = [0, 5, 11, 17, 23, 29];

/** How many columns of a period of one's own stand between two labels. */
const getStep = (count: number) => {
  if (count > 180) return Math.ceil(count / 9);
  if (count > 120) return 20;
  if (count > 90) return 12;
  if (count >= 30) return 8;
  return Math.ceil(count / 7);
};

const getColumns = (period: dateUnit, count: number): number[] => {
  if (period === dateUnit.day) return DAY.filter((index) => index < count);
  if (period === dateUnit.month) return MONTH.filter((index) => index < count);
  const step = period === dateUnit.period ? getStep(count) : 1;
  return Array.from({ length: Math.ceil(count / step) }, (_label, index) => index * step);
};

/** The columns that carry a label: fewer of them where `room` for so many is lacking. */
export function getLabelled(period: dateUnit, count: number, room: number): number[] {
  const columns = getColumns(period, count);
  const each = Math.ceil(columns.length / Math.max(room, 1));
  return columns.filter((_column, index) => index % each === 0);
}
