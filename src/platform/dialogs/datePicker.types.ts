import type { ReactElement } from 'react';

export interface DateQuestion {
  /** What is asked for; Android's dialogs have no room for it. */
  title?: string;
  value: Date;
  mode?: 'date' | 'time' | 'datetime';
  /** For a date alone: Android's clock knows no bounds. */
  minimumDate?: Date;
}

/** The system's dialog for a date, a time or both; nothing when the user backs out. */
export type PickDate = (question: DateQuestion) => Promise<Date | undefined>;

/** The system's wheel, drawn in place; iOS has no dialog of its own. */
export type DateWheel = (props: DateQuestion & { onChange: (date: Date) => void }) => ReactElement;
