export { CollapsableContainer } from './CollapsableContainer';
export { DateRangePickers, type DateRangePickersProps } from './DateRangePickers';
export { MonthCalendar, type MonthCalendarProps } from './MonthCalendar';
