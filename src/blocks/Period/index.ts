export {
  CalendarFilter,
  type CalendarFilterProps,
  type ChosenRange,
  renderCalendarFilter,
} from './renderCalendarFilter';
export { EPeriodType, Period, type PeriodProps, renderPeriod } from './renderPeriod';
