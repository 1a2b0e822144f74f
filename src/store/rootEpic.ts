import { combineEpics } from 'redux-observable';
import { accountEpics } from './account/epics';
import { accountCostsEpics } from './accountCosts/epics';
import { loadAniNumbersEpic } from './aniNumbers/epics';
import { appEpics } from './app/epics';
import { authEpics } from './auth/epics';
import { cycleEpic } from './cycle/epics';
import { paginationEpic } from './pagination/epics';
import { passwordRecoveryEpics } from './passwordRecovery/epics';
import { selectedProductEpics } from './product/epics';
import type { RootEpic } from './requestEpics';
import { settingsEpics } from './settings/epics';

/** Every action reaches the epics in this order, after the reducers. */
export const rootEpic = combineEpics(
  accountEpics,
  accountCostsEpics,
  appEpics,
  authEpics,
  cycleEpic,
  paginationEpic,
  passwordRecoveryEpics,
  selectedProductEpics,
  settingsEpics,
  loadAniNumbersEpic,
) as RootEpic;
