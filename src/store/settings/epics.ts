import { combineEpics } from 'redux-observable';
import { buffer, concatMap, filter, map, mergeMap, share, tap } from 'rxjs';
import { getPushSettingsLoader, ILoaderName } from '@/server/loaders';
import type { PushSettings } from '@/server/operations/models';
import { savePushTokenQueryOptions, updateSettingsQueryOptions } from '@/server/operations/queryBuilderIndex';
import { askerOf, changeHandler, graphHandler } from '@/server/pipeline';
import { ErrorHandler } from '@/services/ErrorHandler';
import { settingsAC } from '../actionCreatorIndex';
import { GraphAPIActions, SettingsActions } from '../actionTypeIndex';
import { ofAction } from '../base/action';
import { afterPause } from '../requests/afterPause';
import { isSame } from '../requests/layOver';
import { followOutcome } from '../requests/outcomes';
import type { RootEpic } from '../requests/requestEpics';

/** A user who goes through the switches pauses no longer than this between two of them. */
const PAUSE_MS = 750;

/** The device's own affair: no change of the user has to wait for it. */
const savePushTokenEpic: RootEpic = (action$, state$) =>
  action$.pipe(
    ofAction(SettingsActions.SavePushTokenStart),
    concatMap((action) => graphHandler(savePushTokenQueryOptions(action.payload), action, action$, state$)),
  );

/** Sends the changes of one go as one; the last value of a switch counts. */
const setSettingEpic: RootEpic = (action$, state$) => {
  const newest: Partial<PushSettings> = {};
  const change$ = action$.pipe(
    ofAction(SettingsActions.SetSettings),
    tap(({ payload }) => Object.assign(newest, payload)),
    share(),
  );
  /** The settings may have been read before the server had the change; or a switch was turned again since. */
  const withSaved = (saved: Partial<PushSettings>) => ({
    ...state$.value.graphAPI.data.settings,
    ...Object.fromEntries(Object.entries(newest).filter(([name]) => name in saved)),
  });
  return change$.pipe(
    buffer(change$.pipe(afterPause(PAUSE_MS, action$, state$))),
    mergeMap((changes) => {
      const action = settingsAC.setSettings(Object.assign({}, ...changes.map(({ payload }) => payload)));
      const options = updateSettingsQueryOptions(action.payload, state$.value.app.pushToken);
      const dataMapper = () => ({ settings: withSaved(action.payload) });
      return changeHandler({ ...options, dataMapper }, action, action$, state$);
    }),
  );
};

/**
 * The switches show a change before it is saved. If it can't be, they have to show again what holds. Whoever has left
 * them by then, or can't be shown it either, is told.
 */
const takeBackEpic: RootEpic = (action$, state$) =>
  action$.pipe(
    ofAction(GraphAPIActions.LoaderError),
    filter(({ payload }) =>
      [payload ?? []]
        .flat()
        .some(({ loader, isTurning }) => loader?.name === ILoaderName.setNotification && !isTurning),
    ),
    map((told) => {
      const change: Partial<PushSettings> = askerOf(told)?.payload;
      const reading = settingsAC.getPushSettings();
      followOutcome(reading, getPushSettingsLoader, ({ end }) => {
        const holds = { ...state$.value.graphAPI.data.settings };
        if (end === 'failed' || !isSame(holds, { ...holds, ...change })) ErrorHandler.alert();
      });
      return reading;
    }),
  );

export const settingsEpics = combineEpics(savePushTokenEpic, setSettingEpic, takeBackEpic);
