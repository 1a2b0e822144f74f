import { combineEpics } from 'redux-observable';
import { buffer, concatMap, share } from 'rxjs';
import { savePushTokenQueryOptions, updateSettingsQueryOptions } from '@/server/operations/queryBuilderIndex';
import { graphHandler } from '@/server/pipeline';
import { ofAction } from '../action';
import { settingsAC } from '../actionCreatorIndex';
import { SettingsActions } from '../actionTypeIndex';
import { afterPause } from '../afterPause';
import { type RootEpic, sendInOrder } from '../requestEpics';

/** A user who goes through the switches pauses no longer than this between two of them. */
const PAUSE_MS = 750;

const savePushTokenEpic = sendInOrder(SettingsActions.SavePushTokenStart, ({ payload }) =>
  savePushTokenQueryOptions(payload),
);

/** Sends the changes of one go as one; the last value of a switch counts. */
const setSettingEpic: RootEpic = (action$, state$) => {
  const change$ = action$.pipe(ofAction(SettingsActions.SetSettings), share());
  return change$.pipe(
    buffer(change$.pipe(afterPause(PAUSE_MS, action$))),
    concatMap((changes) => {
      const action = settingsAC.setSettings(Object.assign({}, ...changes.map(({ payload }) => payload)));
      return graphHandler(
        updateSettingsQueryOptions(action.payload, state$.value.app.pushToken),
        action,
        action$,
        state$,
      );
    }),
  );
};

export const settingsEpics = combineEpics(savePushTokenEpic, setSettingEpic);
