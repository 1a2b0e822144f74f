import { combineEpics } from 'redux-observable';
import { buffer, concatMap, filter, map, mergeMap, share, tap } from 'rxjs';
import { ILoaderName } from '@/server/loaders';
import type { PushSettings } from '@/server/operations/models';
import { savePushTokenQueryOptions, updateSettingsQueryOptions } from '@/server/operations/queryBuilderIndex';
import { changeHandler, graphHandler } from '@/server/pipeline';
import { settingsAC } from '../actionCreatorIndex';
import { GraphAPIActions, SettingsActions } from '../actionTypeIndex';
import { ofAction } from '../base/action';
import { afterPause } from '../requests/afterPause';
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

/** The switches show a change before it is saved. If it can't be, they have to show again what holds. */
const takeBackEpic: RootEpic = (action$) =>
  action$.pipe(
    ofAction(GraphAPIActions.LoaderError),
    filter(({ payload }) =>
      [payload ?? []].flat().some(({ loader }) => loader?.name === ILoaderName.setNotification),
    ),
    map(() => settingsAC.getPushSettings()),
  );

export const settingsEpics = combineEpics(savePushTokenEpic, setSettingEpic, takeBackEpic);
