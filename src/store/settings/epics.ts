import { combineEpics } from 'redux-observable';
import { buffer, concatMap, filter, map, share, tap } from 'rxjs';
import { ILoaderName } from '@/server/loaders';
import type { PushSettings } from '@/server/operations/models';
import { savePushTokenQueryOptions, updateSettingsQueryOptions } from '@/server/operations/queryBuilderIndex';
import { ErrorHandler, graphHandler } from '@/server/pipeline';
import { ofAction } from '../action';
import { settingsAC } from '../actionCreatorIndex';
import { GraphAPIActions, SettingsActions } from '../actionTypeIndex';
import { afterPause } from '../afterPause';
import { type RootEpic, sendInOrder } from '../requestEpics';

/** A user who goes through the switches pauses no longer than this between two of them. */
const PAUSE_MS = 750;

const savePushTokenEpic = sendInOrder(SettingsActions.SavePushTokenStart, ({ payload }) =>
  savePushTokenQueryOptions(payload),
);

/** What still waits for the network goes along with the next change, which would replace it there. */
const getWaiting = () => ErrorHandler.networkErrorsQueue.get(SettingsActions.SetSettings)?.action.payload;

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
    buffer(change$.pipe(afterPause(PAUSE_MS, action$))),
    concatMap((changes) => {
      const waiting = getWaiting();
      const payloads = changes.map(({ payload }) => payload);
      // A single change stays itself: by that the queues know what was sent again.
      const action =
        waiting || changes.length > 1
          ? settingsAC.setSettings(Object.assign({}, waiting, ...payloads))
          : changes[0];
      const options = updateSettingsQueryOptions(action.payload, state$.value.app.pushToken);
      const dataMapper = () => ({ settings: withSaved(action.payload) });
      return graphHandler({ ...options, dataMapper }, action, action$, state$);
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
