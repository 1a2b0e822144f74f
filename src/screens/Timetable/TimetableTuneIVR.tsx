import type { ScreenProps } from '@/navigation/screenNavigation';
import { TimetableTuneComponent } from './TimetableTuneComponent';

/** When a block of a scheme takes the calls. */
export const TimetableTuneIVR = (props: ScreenProps<'TimetableTuneIVR'>) => (
  <TimetableTuneComponent {...props} isIVR />
);
