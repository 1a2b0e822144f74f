import type { ScreenProps } from '@/navigation/screenNavigation';
import { MelodyPicker } from './MelodyPicker';

/** Who only looks through the melodies by marking one after the other needn't fetch them all. */
const PREVIEW_DELAY_MS = 1000;

/** Chooses what waiting callers hear, or what a scheme or a rule plays. */
export const Melodies = ({ navigation, route: { params } }: ScreenProps<'Melodies'>) => (
  <MelodyPicker
    navigation={navigation}
    params={params}
    title={params.headerText}
    hasNoneChoice={params.enableZeroValue}
    isHeaderKept
    previewDelay={PREVIEW_DELAY_MS}
  />
);
