/*
 * Gives each scheme action the title, icon and label it is shown with. The Record type makes the
 * compiler refuse a table that lacks an action, so a new one must be entered here. Whoever lists
 * the keys gets them in the order written, so moving an entry moves the choice.
 */
import { TImage } from '@/components/images';
import { EIVRSchemeAction } from '@/server/operations/models';
import texts from '@/texts/catalogue';

const { ivrSchemeCreate } = texts.dashboard.settings;

interface ItemTexts {
  title: string;
  icon: TImage;
  /** Above what is chosen. */
  label: string;
}

/** In the order in which they are offered. */
export const itemTexts: Record<EIVRSchemeAction, ItemTexts> = {
  [EIVRSchemeAction.play]: {
    title: ivrSchemeCreate.soundGreeting,
    icon: TImage.ic_melody,
    label: ivrSchemeCreate.melody,
  },
  [EIVRSchemeAction.dial]: {
    title: ivrSchemeCreate.callForwarding,
    icon: TImage.ic_readdres,
    label: ivrSchemeCreate.whereTo,
  },
  [EIVRSchemeAction.voice_mail]: {
    title: ivrSchemeCreate.voiceMail,
    icon: TImage.ic_voice_mail,
    label: texts.global.address,
  },
  [EIVRSchemeAction.fax]: {
    title: ivrSchemeCreate.faxReception,
    icon: TImage.mail,
    label: texts.global.address,
  },
};
