import type { ReactElement } from 'react';

export interface DateQuestion {
  value: Date;
  mode?: 'date' | 'time';
  minimumDate?: Date;
  maximumDate?: Date;
}

/** The system's dialog for a date or a time; nothing when the user backs out. */
export type PickDate = (question: DateQuestion) => Promise<Date | undefined>;

/** The system's wheel, drawn in place; iOS has no dialog of its own. */
export type DateWheel = (props: DateQuestion & { onChange: (date: Date) => void }) => ReactElement;
