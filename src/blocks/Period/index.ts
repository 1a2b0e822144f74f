export { type CalendarFilterProps, type ChosenRange, renderCalendarFilter } from './renderCalendarFilter';
export { EPeriodType, type PeriodProps, renderPeriod } from './renderPeriod';
