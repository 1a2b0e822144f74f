/*
 * Opens what a step's attributes are chosen on, picked by the step's action. Melodies and
 * addresses have screens of their own, while forwarding is left to the caller's chooseTarget. A
 * screen gives its result to onSubmit, which reports the event and passes an updater for the
 * step's id to setAttributes, so the result reaches the step that was opened.
 */
import { useSelector } from 'react-redux';
import { TImage } from '@/components/images';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import type { EIVRSchemeAction, IVRItemAttributes } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { getMelodiesSettings, getProductId } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import type { DropItem } from './schemeModel';

const { ivrSchemeCreate } = texts.dashboard.settings;

interface ItemPickersOptions {
  navigation: Pick<ScreenNavigation, 'navigate'>;
  /**
   * With setAttributes of schemeModel the updater's result replaces the attributes whole: a key it
   * leaves out is lost.
   */
  setAttributes: (itemId: string, toAttributes: (attributes: IVRItemAttributes) => IVRItemAttributes) => void;
  /** Asks where a call is forwarded to. */
  chooseTarget: (item: DropItem) => void;
}

/** Gives the function that opens what a step's choice is made on. */
export function useItemPickers({ navigation, setAttributes, chooseTarget }: ItemPickersOptions) {
  const productId = useSelector(getProductId) ?? '';
  // Without melodies for the product the list is empty and nothing is preselected.
  const melodies = useSelector(getMelodiesSettings)[productId] ?? [];

  const chooseMelody = ({ id, properties }: DropItem) =>
    navigation.navigate('Melodies', {
      headerText: texts.group.waitingForOperatorResponse.melody.melody,
      description: ivrSchemeCreate.melodiesDescription,
      sellPhone: texts.global.tel,
      enableZeroValue: false,
      hideDefault: true,
      useHeaderSubmitButton: true,
      selectedMelody: melodies.find((melody) => melody.id === String(properties.attributes?.voice_id)),
      onSubmit: (melody) => {
        // Without a melody or its id the step stays as it was, and no event is reported.
        if (!melody?.id) return;
        AnalyticsService.reportEvent(TEvent.Scheme_Melody);
        // The melody's id is a string and is stored as a number: "12" becomes 12. A first choice
        // sets wait_greeting_end to true; a step that had voice_id 5 and false keeps false.
        setAttributes(id, ({ voice_id, wait_greeting_end }) => ({
          voice_id: Number(melody.id),
          // Only the first melody turns it on; afterwards the user's own choice counts.
          wait_greeting_end: voice_id ? Boolean(wait_greeting_end) : true,
        }));
      },
    });
  // Voice mail and fax share one screen and differ only in title, icon and event.
  const askEmail = ({ id, properties }: DropItem, title: string, inputIcon: TImage, event: TEvent) =>
    navigation.navigate('VoiceMail', {
      title,
      defaultValue: properties.attributes?.email ?? '',
      inputIcon,
      onSubmit: (email) => {
        AnalyticsService.reportEvent(event);
        // The former attributes are ignored, so the address is all that remains.
        setAttributes(id, () => ({ email }));
      },
    });

  const { voiceMail, faxReception } = ivrSchemeCreate;
  // The Record type demands a picker for each action, so the lookup below can't miss one.
  const pickers: Record<EIVRSchemeAction, (item: DropItem) => void> = {
    play: chooseMelody,
    dial: chooseTarget,
    voice_mail: (item) => askEmail(item, voiceMail, TImage.ic_voice_mail, TEvent.Scheme_Voicemail),
    fax: (item) => askEmail(item, faxReception, TImage.mail, TEvent.Scheme_Fax),
  };
  return (item: DropItem) => pickers[item.properties.action](item);
}
