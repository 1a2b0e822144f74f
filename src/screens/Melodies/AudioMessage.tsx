import type { ScreenProps } from '@/navigation/screenNavigation';
import texts from '@/texts/catalogue';
import { MelodyPicker } from './MelodyPicker';

/** Chooses what callers hear before their message is recorded. */
export const AudioMessage = ({ navigation, route: { params } }: ScreenProps<'AudioMessage'>) => (
  <MelodyPicker
    navigation={navigation}
    params={params}
    title={texts.dashboard.settings.voiceMail.audioMessage}
    hasNoneChoice={params.enableZeroValue}
  />
);
