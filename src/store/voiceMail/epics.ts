import { combineEpics } from 'redux-observable';
import { editSettingsQueryOptions, getSettingsQueryOptions } from '@/server/operations/queryBuilderIndex';
import { VoiceMailAction } from '../actionTypeIndex';
import { ofChosenProduct } from '../product/ofChosenProduct';
import { sendEach } from '../requestEpics';

const getVoiceMailSettingsEpic = sendEach(VoiceMailAction.GetVoiceMailSettings, ({ payload }) =>
  getSettingsQueryOptions(payload),
);

const editVoiceMailSettingsEpic = sendEach(VoiceMailAction.EditVoiceMailSettings, ({ payload }) =>
  editSettingsQueryOptions(payload),
);

export const voiceMailEpics = combineEpics(
  editVoiceMailSettingsEpic,
  ofChosenProduct(getVoiceMailSettingsEpic),
);
