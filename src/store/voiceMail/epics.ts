import { combineEpics } from 'redux-observable';
import { editSettingsQueryOptions, getSettingsQueryOptions } from '@/server/operations/queryBuilderIndex';
import { VoiceMailAction } from '../actionTypeIndex';
import { ofChosenProduct } from '../product/ofChosenProduct';
import { sendEach } from '../requests/requestEpics';
import { getProductId } from '../selectorIndex';

const getVoiceMailSettingsEpic = sendEach(VoiceMailAction.GetVoiceMailSettings, ({ payload }) =>
  getSettingsQueryOptions(payload),
);

/** Saved late, the settings must not stand for the box of the product chosen meanwhile. */
const editVoiceMailSettingsEpic = sendEach(VoiceMailAction.EditVoiceMailSettings, ({ payload }) => {
  const options = editSettingsQueryOptions(payload);
  return {
    ...options,
    dataMapper: (state, data) =>
      getProductId(state) === payload.product_id ? options.dataMapper?.(state, data) : {},
  };
});

export const voiceMailEpics = combineEpics(
  editVoiceMailSettingsEpic,
  ofChosenProduct(getVoiceMailSettingsEpic),
);
