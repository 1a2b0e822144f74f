/*
 * Reads and changes everything about call recording and speech services. Changes take one of four
 * ways: a tariff or mode is sent along with a reading that shows whether it took hold; an offer is
 * compared with a fresh reading before it is ordered; edited records are laid over the stored
 * version; and creating or deleting a rule goes out directly. Payloads name their product, except
 * those for single rules, which take it from the state.
 */
import { combineEpics } from 'redux-observable';
import type {
  CallRecMode,
  CallRecModeAll,
  CallRecRule,
  CallRecSettings,
  CallRecSettingsData,
  CallRecTariff,
} from '@/server/operations/models';
import {
  callRecRuleCreateQueryOption,
  callRecRuleDeleteQueryOption,
  callRecRuleUpdateQueryOption,
  getCallRecModeAllQueryOption,
  getCallRecModeQueryOption,
  getCallRecRulesQueryOption,
  getCallRecSettingsQueryOption,
  getCallRecTariffQueryOption,
  getCloudStorageInfoQueryOptions,
  getSpeechToTextServiceQueryOption,
  getSpeechToTextServiceStateQueryOptions,
  setCallRecModeAllQueryOption,
  setCallRecModeQueryOption,
  setCallRecSettingsQueryOption,
  setCallRecTariffQueryOption,
  setSpeechToTextServiceQueryOption,
} from '@/server/operations/queryBuilderIndex';
import type { ServerData } from '@/server/operations/serverData';
import { AccountActions } from '../actionTypeIndex';
import { aboutProduct } from '../product/aboutProduct';
import { ofChosenProduct } from '../product/ofChosenProduct';
import { isSame } from '../requests/layOver';
import { readFirst } from '../requests/readFirst';
import { sendEach, sendLatest } from '../requests/requestEpics';
import { sendChecked, sendOver, toSave } from '../requests/saveOver';
import { isSameSpace } from './cloudSpace';
import { layOverModeAll, layOverRule, layOverSettings, withOrdered } from './recordingChanges';

/**
 * An entry has to be both active and the wanted one. A list that is missing gives false, so an
 * empty answer doesn't pass for a change that was made.
 */
const isActive = <Mode>(modes: readonly { mode: Mode; active: boolean }[] | undefined, wanted: Mode) =>
  Boolean(modes?.some(({ mode, active }) => active && mode === wanted));

/**
 * The request and the reading are built from the same payload, so the check looks at the very
 * product that was changed.
 */
const setCallRecTariffEpic = sendChecked(AccountActions.SetCallRecTariffStart, ({ payload }) => ({
  request: setCallRecTariffQueryOption(payload),
  reading: getCallRecTariffQueryOption(payload),
  isMade: ({ callRecTariff }: { callRecTariff?: CallRecTariff[] }) => isActive(callRecTariff, payload.mode),
}));

/** Whoever connects it from an offer would record everybody where a colleague has made rules meanwhile. */
const connectRecordingEpic = readFirst(
  AccountActions.ConnectRecordingStart,
  ({ payload: { seen, ...order } }) => ({
    loader: order.loader,
    reading: [
      getCallRecTariffQueryOption(order),
      ...(seen.space === undefined ? [] : [getCloudStorageInfoQueryOptions(order)]),
    ],
    // The tariffs have to be the same as the user saw them, the room only nearly so. Where no room
    // was ordered along, it wasn't read either, and comparing it would always fail.
    isAsSeen: ({ callRecTariff, cloudStorageInfo }: Partial<ServerData>) =>
      isSame(callRecTariff, seen.tariffs) &&
      (seen.space === undefined || isSameSpace(cloudStorageInfo?.allSpace, seen.space)),
    // `order` is what remains of the payload without `seen`, so the request carries only the
    // product, the loader and the mode.
    toRequest: () => setCallRecTariffQueryOption(order),
  }),
);

const getCallRecTariffEpic = sendLatest(AccountActions.GetCallRecTariffStart, ({ payload }) =>
  getCallRecTariffQueryOption(payload),
);

const getCallRecModeEpic = sendLatest(AccountActions.GetCallRecModeStart, ({ payload }) =>
  getCallRecModeQueryOption(payload),
);

const getCallRecSettingsEpic = sendLatest(AccountActions.GetCallRecSettingsStart, ({ payload }) =>
  getCallRecSettingsQueryOption(payload),
);

const getCallRecRulesEpic = sendLatest(AccountActions.GetCallRecRulesStart, ({ payload }) =>
  getCallRecRulesQueryOption(payload),
);

const getCallRecModeAllEpic = sendLatest(AccountActions.GetCallRecModeAllStart, ({ payload }) =>
  getCallRecModeAllQueryOption(payload),
);

/**
 * There is no stored rule to compare with, so nothing is read beforehand.
 */
const callRecRuleCreateEpic = sendEach(
  AccountActions.CallRecRuleCreateStart,
  ({ payload: { rule, loader } }, state) =>
    aboutProduct(state, (productId) => callRecRuleCreateQueryOption(productId, rule, loader)),
);

/**
 * Rules are read as a whole list, from which the edited one is picked by its id. The three
 * versions are then merged, and the request is built from the result instead of the user's copy,
 * which may be out of date.
 */
const callRecRuleUpdateEpic = sendOver(
  AccountActions.CallRecRuleUpdateStart,
  ({ payload: { opened, rule, loader } }, state) =>
    aboutProduct(state, (productId) => ({
      loader,
      isTouched: !isSame(opened, rule),
      reading: getCallRecRulesQueryOption({ productId, loader }),
      // Undefined if a colleague has deleted the rule since it was opened: there is then nothing
      // to lay the change over.
      find: ({ callRecRules }: { callRecRules: CallRecRule[] }) =>
        callRecRules.find(({ id }) => id === rule.id),
      // toSave gets the merged rule and the stored one; the callback must build its request from
      // the record it is handed, not from `rule`.
      toChange: (stored: CallRecRule) =>
        toSave(layOverRule(opened, rule, stored), stored, (record) =>
          callRecRuleUpdateQueryOption(productId, record, loader),
        ),
    })),
);

const callRecRuleDeleteEpic = sendEach(
  AccountActions.CallRecRuleDeleteStart,
  ({ payload: { ruleId, loader } }, state) =>
    aboutProduct(state, (productId) => callRecRuleDeleteQueryOption(productId, ruleId, loader)),
);

/**
 * Works like the tariff's change, but checks the list of modes instead.
 */
const setCallRecModeEpic = sendChecked(AccountActions.SetCallRecModeStart, ({ payload }) => ({
  request: setCallRecModeQueryOption(payload),
  reading: getCallRecModeQueryOption(payload),
  isMade: ({ callRecMode }: { callRecMode?: CallRecMode[] }) => isActive(callRecMode, payload.mode),
}));

const setCallRecSettingsEpic = sendOver(AccountActions.SetCallRecSettingsStart, ({ payload }) => ({
  loader: payload.loader,
  isTouched: !isSame(payload.opened, payload.settings),
  reading: getCallRecSettingsQueryOption(payload),
  // The settings lie one level down, in `data`, whereas the mode for everybody is the record
  // itself.
  find: ({ callRecSettings }: { callRecSettings: CallRecSettings }) => callRecSettings.data,
  // If the user left the destination alone and a colleague has changed it meanwhile, the
  // colleague's stays. `settings` must come after the spread of the payload, or the user's
  // unmerged version would be sent.
  toChange: (stored: CallRecSettingsData) =>
    toSave(layOverSettings(payload.opened, payload.settings, stored), stored, (settings) =>
      setCallRecSettingsQueryOption({ ...payload, settings }),
    ),
}));

/**
 * The excluded employees are edited as part of this record, so a list sent as the user opened it
 * would undo what colleagues have changed since. That is why it is read and merged first.
 */
const setCallRecModeAllEpic = sendOver(AccountActions.SetCallRecModeAllStart, ({ payload }) => ({
  loader: payload.loader,
  isTouched: !isSame(payload.opened, payload.mode),
  reading: getCallRecModeAllQueryOption(payload),
  find: ({ callRecModeAll }: { callRecModeAll: CallRecModeAll }) => callRecModeAll,
  // As with the settings, the merged `mode` has to follow the spread in order to replace the
  // user's own.
  toChange: (stored: CallRecModeAll) =>
    toSave(layOverModeAll(payload.opened, payload.mode, stored), stored, (mode) =>
      setCallRecModeAllQueryOption({ ...payload, mode }),
    ),
}));

const getSpeechToTextServiceEpic = sendEach(AccountActions.GetSpeechToTextServiceStart, ({ payload }) =>
  getSpeechToTextServiceQueryOption(payload),
);

/** What a colleague has connected meanwhile keeps his limit of minutes. */
const setSpeechToTextServiceEpic = readFirst(
  AccountActions.SetSpeechToTextServiceStart,
  ({ payload: { productId, loader, ...ordered } }) => {
    // Shared by the check and the request, so that both look at the same place in the reading.
    // Undefined if no state came.
    const find = (read: Pick<ServerData, 'getSpeechToTextServiceState'>) =>
      read.getSpeechToTextServiceState?.speechAnltService;
    // `resultKey` has to name the same field that `find` looks into.
    return {
      loader,
      reading: {
        ...getSpeechToTextServiceStateQueryOptions({ productId, loader }),
        resultKey: 'getSpeechToTextServiceState',
      },
      // The order goes ahead only if the state of the services came and the ordered one has no
      // status yet, so that what a colleague has connected isn't ordered again.
      isAsSeen: (read) => {
        const services = find(read);
        // An order for texts is judged by SPEECH_ANLT_TEXTS, every other one by SPEECH_ANLT_PAY2.
        const offered = ordered.speechAnalyticText ? services?.SPEECH_ANLT_TEXTS : services?.SPEECH_ANLT_PAY2;
        return Boolean(services && !offered?.status);
      },
      // With SPEECH_ANLT_PAY2 stored as status 1 and 60 minutes, an order of just
      // speechAnalyticText sends speechAnalytic false, speechAnalytic2 true, speechAnalyticText
      // true and limit 60. Sending the order alone would switch the second service off.
      toRequest: (read) =>
        setSpeechToTextServiceQueryOption({ productId, loader, ...withOrdered(find(read) ?? {}, ordered) }),
    };
  },
);

/**
 * The readings go through ofChosenProduct, the changes don't. A new epic has to be added to one of
 * the two groups to run at all.
 */
export const recordingEpics = combineEpics(
  setCallRecTariffEpic,
  connectRecordingEpic,
  setCallRecModeEpic,
  setCallRecSettingsEpic,
  setCallRecModeAllEpic,
  callRecRuleCreateEpic,
  callRecRuleUpdateEpic,
  callRecRuleDeleteEpic,
  setSpeechToTextServiceEpic,
  ofChosenProduct(
    getCallRecTariffEpic,
    getCallRecModeEpic,
    getCallRecSettingsEpic,
    getCallRecRulesEpic,
    getCallRecModeAllEpic,
    getSpeechToTextServiceEpic,
  ),
);
