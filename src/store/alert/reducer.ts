import { AlertActions } from '../actionTypeIndex';
import { reduce } from '../reduce';
import { type AlertState, initialAlert } from './state';

export const AlertReducer = reduce<AlertState>(
  {
    [AlertActions.AddAlert]: ({ payload }, state) => {
      const isQueued = state.alerts.some(
        ({ title, content }) => title === payload.title && content === payload.content,
      );
      if (isQueued) return state;
      const lastId = state.lastId + 1;
      // Counted downwards: the well-known dialogs have the numbers from 0 up, and closing one of them
      // must not close this one too.
      return { alerts: [...state.alerts, { ...payload, id: payload.id ?? -lastId }], lastId };
    },
    [AlertActions.CloseAlert]: ({ payload }, state) => ({
      ...state,
      alerts: state.alerts.filter(({ id }) => id !== payload),
    }),
    [AlertActions.CloseAllAlerts]: (_, state) => ({ ...state, alerts: [] }),
  },
  initialAlert,
);
