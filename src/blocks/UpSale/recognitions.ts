/*
 * Describes, for each kind of paid order, how to find out from the server's data whether it took
 * effect. Every recognition pairs a read action and its loader with marks, which boils the store's
 * state down to a short list of values. Orders for an option, a group or cloud space yield a
 * single yes or no, while those for recording yield the modes that are active. Marks that come
 * back empty-handed, without a list, mean that the data needed for an answer is not there.
 */
import {
  callRecTariffLoader,
  getCloudStorageInfoLoader,
  ILoaderName,
  Loader,
  productInfoLoader,
} from '@/server/loaders';
import type { CloudStorageInfo, GroupSettings } from '@/server/operations/models';
import { isSameSpace } from '@/store/account/cloudSpace';
import { accountAC, employeesAC, productAC } from '@/store/actionCreatorIndex';
import { groupSettings } from '@/store/employees/groupSettings';
import { findOption, isSubscribed } from '@/store/product/options';
import { changedFields } from '@/store/requests/layOver';
import type { Recognition } from '@/store/requests/recognise';
import {
  getCallsRecMode,
  getCallsRecTariff,
  getCloudStorageInfo,
  getCurrentProductInfo,
  getGroupsList,
} from '@/store/selectorIndex';
import type { IServices } from '@/texts/enums/services';

/**
 * The same instance goes into the read action and into the recognition's loader field, so both
 * speak of one request.
 */
const modeLoader = new Loader(ILoaderName.GetCallRecMode);
const groupsLoader = new Loader(ILoaderName.GroupList);

/** An option of the whole exchange, switched on or off. */
export const recogniseOption = (productId: string, code: IServices): Recognition => ({
  read: () => productAC.startLoadProductInfo({ productId, loader: productInfoLoader }),
  loader: productInfoLoader,
  marks: (state) => {
    const info = getCurrentProductInfo(state);
    // Without product info the result is not a list, which keeps "not known" apart from [false],
    // "known and not subscribed".
    return info && [isSubscribed(findOption(info, code))];
  },
});

/** An option that shows in the settings of a group. */
export const groupOptionRecognition: Recognition = {
  read: ({ payload: { productId } }) => employeesAC.getGroups({ productId }),
  loader: groupsLoader,
  marks: (state, { payload: { groupId, opened, settings } }) => {
    const group = getGroupsList(state).find(({ id }) => id === groupId);
    if (!group) return undefined;
    const stored: Record<string, unknown> = { ...groupSettings(group) };
    // Both sides are compared as text, so a stored 5 matches an ordered '5'.
    const isSet = (name: string) => String(stored[name]) === String(settings[name]);
    // Only fields that differ between opened and settings are checked, so an unrelated change in
    // the group does not spoil the answer. With no changed field, every gives true.
    return [changedFields<GroupSettings>(opened, settings).every(isSet)];
  },
};

/** Where nothing was known, whatever is as ordered will do: neither is harmed by a second order. */
const getActive = (modes: readonly { mode?: unknown; active?: boolean | null }[] = []) =>
  modes.flatMap(({ mode, active }) => (active ? mode : []));

export const recordingTariffRecognition: Recognition = {
  read: ({ payload: { productId } }) =>
    accountAC.getCallRecTariffStart({ productId, loader: callRecTariffLoader }),
  loader: callRecTariffLoader,
  // Modes that are not active drop out: of one active and one inactive tariff, only the first
  // one's mode remains. An undefined list gives [].
  marks: (state) => getActive(getCallsRecTariff(state)),
};

export const recordingModeRecognition: Recognition = {
  read: ({ payload: { productId } }) => accountAC.getCallRecModeStart({ productId, loader: modeLoader }),
  loader: modeLoader,
  marks: (state) => getActive(getCallsRecMode(state)),
};

/** More room in the cloud than there was. */
export const recogniseSpace = (held?: CloudStorageInfo | null): Recognition => ({
  read: ({ payload: { productId } }) =>
    accountAC.getCloudStorageInfoStart({ productId, loader: getCloudStorageInfoLoader }),
  loader: getCloudStorageInfoLoader,
  marks: (state) => {
    const info = getCloudStorageInfo(state);
    // held is fixed when the recognition is created, so it has to be the storage from before the
    // order. Growth that isSameSpace regards as equal does not count.
    return held && info && [info.allSpace > held.allSpace && !isSameSpace(info.allSpace, held.allSpace)];
  },
});
