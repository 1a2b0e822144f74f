import dayjs from 'dayjs';
import { LocalStore } from '@/services/LocalStore';
import type { DateRange } from '@/store/history/filter';
import { dateUnit } from '@/texts/DateUtil';

/** In the order of the list that offers them. */
export const UNITS = [dateUnit.day, dateUnit.week, dateUnit.month, dateUnit.period] as const;

/** The midnight that is nearest: whoever has flown from Vladivostok to Moscow still means the days that he chose. */
const toDate = (text: unknown) => {
  const date = typeof text === 'string' ? dayjs(text).add(12, 'hour').startOf('day') : undefined;
  return date?.isValid() ? date : undefined;
};

function toRange(text?: string | null): DateRange | undefined {
  try {
    const kept = JSON.parse(text || 'null');
    const [fromDate, until] = [toDate(kept?.fromDate), toDate(kept?.toDate)];
    return fromDate && until && { fromDate, toDate: until };
  } catch {
    return undefined;
  }
}

/** The period and the range that were last chosen, also before a restart. */
export async function readPeriod() {
  const kept = await LocalStore.retrieveData('BA_FILTERS');
  const dateRange = toRange(await LocalStore.retrieveData('BA_PERIOD_RANGE'));
  const period = UNITS.find((unit) => unit === kept);
  // Without its days a chosen range says nothing.
  return { period: period === dateUnit.period && !dateRange ? undefined : period, dateRange };
}

export function keepPeriod(period: dateUnit, range?: DateRange) {
  if (range) {
    const { fromDate, toDate: until } = range;
    const text = JSON.stringify({ fromDate: fromDate?.startOf('day'), toDate: until?.startOf('day') });
    LocalStore.storeData('BA_PERIOD_RANGE', text);
  }
  LocalStore.storeData('BA_FILTERS', period);
}
