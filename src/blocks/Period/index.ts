export { type CalendarFilterProps, renderCalendarFilter } from './renderCalendarFilter';
export { EPeriodType, type PeriodProps, renderPeriod } from './renderPeriod';
