/*
 * Loads the settings of a voice-mail box and saves edits to them. An edit reads the stored box
 * first, lays the user's changes over it and builds the save from the result, so a field the user
 * left alone keeps the server's value. The answer of a save reaches the store only while its
 * product is still the chosen one.
 */
import { combineEpics } from 'redux-observable';
import { ILoaderName, Loader } from '@/server/loaders';
import type { VoiceMailBox, VoiceMailSettings } from '@/server/operations/models';
import { editSettingsQueryOptions, getSettingsQueryOptions } from '@/server/operations/queryBuilderIndex';
import type { QueryOptions } from '@/server/requestOptions';
import { VoiceMailAction } from '../actionTypeIndex';
import { ofChosenProduct } from '../product/ofChosenProduct';
import { isSame } from '../requests/layOver';
import { sendEach } from '../requests/requestEpics';
import { sendOver, toSave } from '../requests/saveOver';
import { getProductId } from '../selectorIndex';
import type { VoiceMailSettingsChange } from './actions';
import { layOverBox, toVoiceMailForm } from './voiceMailForm';

const getVoiceMailSettingsEpic = sendEach(VoiceMailAction.GetVoiceMailSettings, ({ payload }) =>
  getSettingsQueryOptions(payload),
);

/** Saved late, the settings must not stand for the box of the product chosen meanwhile. */
const saveBox = (change: VoiceMailSettingsChange): QueryOptions => {
  const options = editSettingsQueryOptions(change);
  return {
    ...options,
    // The product is compared when the answer arrives, not when the save is sent. If "1" was saved
    // and "2" is chosen by then, the empty object leaves the stored settings as they are.
    dataMapper: (state, data) =>
      getProductId(state) === change.product_id ? options.dataMapper?.(state, data) : {},
  };
};

/**
 * Taking three keys out of the payload leaves `edited` with the form's fields alone. Any further
 * key that isn't part of the form must be taken out here too, or it enters the comparison with
 * `opened`.
 */
const editVoiceMailSettingsEpic = sendOver(
  VoiceMailAction.EditVoiceMailSettings,
  ({ payload: { product_id, opened, isBought, ...edited } }) => ({
    loader: new Loader(ILoaderName.voiceMailSettings),
    isTouched: !isSame(opened, edited),
    reading: getSettingsQueryOptions({ productId: product_id }),
    find: ({ voiceMailSettings }: { voiceMailSettings: VoiceMailSettings }) => voiceMailSettings.settings,
    // Both forms passed to `toSave` have the same shape, so a null in the box isn't mistaken for a
    // difference from an undefined in the form.
    toChange: (box: VoiceMailBox) =>
      toSave(layOverBox(opened, edited, box), toVoiceMailForm(box), (form) =>
        saveBox({ product_id, ...form }),
      ),
  }),
);

export const voiceMailEpics = combineEpics(
  editVoiceMailSettingsEpic,
  ofChosenProduct(getVoiceMailSettingsEpic),
);
