import { AlertActions } from '../actionTypeIndex';
import { reduce } from '../base/reduce';
import { type AlertState, initialAlert } from './state';

export const AlertReducer = reduce<AlertState>(
  {
    [AlertActions.AddAlert]: ({ payload }, state) => {
      // The marks of open hints have no words: their ids tell them apart.
      const isQueued = state.alerts.some(({ id, title, content, silent = false }) => {
        if (silent !== (payload.silent ?? false)) return false;
        return silent ? id === payload.id : title === payload.title && content === payload.content;
      });
      if (isQueued) return state;
      const lastId = state.lastId + 1;
      // An id that is given wins also when it is empty: the sheet of a screen without a number has none.
      return { alerts: [...state.alerts, { id: lastId, ...payload }], lastId };
    },
    [AlertActions.CloseAlert]: ({ payload }, state) => ({
      ...state,
      alerts: state.alerts.filter(({ id }) => id !== payload),
    }),
    [AlertActions.CloseAllAlerts]: (_, state) => ({ ...state, alerts: [] }),
  },
  initialAlert,
);
