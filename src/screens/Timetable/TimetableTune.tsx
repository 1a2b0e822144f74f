import type { ScreenProps } from '@/navigation/screenNavigation';
import { TimetableTuneComponent } from './TimetableTuneComponent';

/** When a rule of an employee's personal secretary works. */
export const TimetableTune = (props: ScreenProps<'TimetableTune'>) => <TimetableTuneComponent {...props} />;
