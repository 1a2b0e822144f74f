import type { VoiceMailSettingsChange } from '@/store/voiceMail/actions';
import { ILoaderName, Loader } from '../loaders';
import type { QueryOptions } from '../requestOptions';
import { field, ifGiven, mutation, num, orNull, query, word } from './document';
import { EAdditionAction, type PaidAction, type VoiceMailSettings } from './models';
import { OUTCOME_BY_FIELD } from './selections';

const BOX = `message_duration email duplicate_to_mail attach_transcript action greeting_id
  availability { message_duration attach_transcript action }`;

export const getSettingsQuery = (productId: string) =>
  query(
    field(
      'voiceMailSettings',
      { product_id: num(productId) },
      `${OUTCOME_BY_FIELD} settings {
        ${BOX} services_info { VOICE_MAIL_EXTENDED { pricing } VOICE_MAIL_RCG { price_per_call } }
      }`,
    ),
  );

const PAID_ACTIONS = [
  EAdditionAction.SEND_MESSAGE_AS_ATTACHMENT,
  EAdditionAction.SEND_MESSAGE_AS_ATTACHMENT_AND_REMOVE,
];

const toPaidAction = (action: EAdditionAction): PaidAction => ({
  action,
  isPaid: PAID_ACTIONS.includes(action),
  isLong: action === EAdditionAction.SEND_MESSAGE_AS_ATTACHMENT_AND_REMOVE,
});

export const getSettingsQueryOptions = ({ productId }: { productId: string }): QueryOptions => ({
  query: getSettingsQuery(productId),
  resultKey: 'voiceMailSettings',
  loader: new Loader(ILoaderName.voiceMailSettings),
  dataMapper: (_state, data) => {
    const voiceMailSettings: VoiceMailSettings = data.voiceMailSettings;
    const actions = voiceMailSettings.settings?.availability?.action ?? [];
    return { voiceMailSettings: { ...voiceMailSettings, paidActions: actions.map(toPaidAction) } };
  },
});

export const editSettingsQueryOptions = (settings: VoiceMailSettingsChange): QueryOptions => ({
  query: mutation(
    field(
      'voiceMailSettings',
      {
        product_id: num(settings.product_id),
        message_duration: settings.message_duration,
        duplicate_to_mail: settings.duplicate_to_mail,
        email: settings.email ?? '',
        attach_transcript: settings.attach_transcript,
        action: ifGiven(word, settings.action),
        greeting_id: orNull(num, settings.greeting_id),
      },
      `${OUTCOME_BY_FIELD} settings { ${BOX} }`,
    ),
  ),
  resultKey: 'voiceMailSettings',
  loader: new Loader(ILoaderName.voiceMailSettings),
  dataMapper: (_state, { voiceMailSettings }) => ({ voiceMailSettings }),
});
