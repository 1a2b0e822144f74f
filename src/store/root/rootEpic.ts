import { combineEpics } from 'redux-observable';
import { share } from 'rxjs';
import { accountEpics } from '../account/epics';
import { accountCostsEpics } from '../accountCosts/epics';
import { loadAniNumbersEpic } from '../aniNumbers/epics';
import { appEpics } from '../app/epics';
import { authEpics } from '../auth/epics';
import { untilLogoff } from '../auth/untilLogoff';
import { businessAnalyticsEpics } from '../businessAnalytics/epics';
import { callsEpics } from '../calls/epics';
import { cycleEpic } from '../cycle/epics';
import { employeesEpics } from '../employees/epics';
import { groupsEpics } from '../employees/groupsEpics';
import { filtersEpics } from '../filters/epics';
import { financeEpics } from '../finance/epics';
import { historyEpics } from '../history/epics';
import { IVREpics } from '../IVR/epics';
import { loadMelodiesEpic } from '../melody/epics';
import { missedFilterEpic } from '../missed/epics';
import { paginationEpic } from '../pagination/epics';
import { passwordRecoveryEpics } from '../passwordRecovery/epics';
import { paymentsEpics } from '../payments/epics';
import { selectedProductEpics } from '../product/epics';
import { readOldEpic } from '../requests/readOld';
import { readStaleEpic } from '../requests/readStale';
import type { RootEpic } from '../requests/requestEpics';
import { selfPurchaseEpics } from '../selfPurchase/epics';
import { settingsEpics } from '../settings/epics';
import { supportEpics } from '../support/epics';
import { tariffPlanEpics } from '../tariffPlan/epics';
import { voiceMailEpics } from '../voiceMail/epics';
import { combineLasting } from './combineLasting';

/** Every action reaches the epics in this order, after the reducers. */
const epics = combineEpics(
  untilLogoff(accountEpics, accountCostsEpics),
  combineLasting(appEpics),
  untilLogoff(
    authEpics,
    filtersEpics,
    callsEpics,
    cycleEpic,
    historyEpics,
    missedFilterEpic,
    paginationEpic,
    passwordRecoveryEpics,
    selectedProductEpics,
    settingsEpics,
    IVREpics,
    financeEpics,
    loadMelodiesEpic,
    groupsEpics,
    employeesEpics,
    loadAniNumbersEpic,
    paymentsEpics,
    supportEpics,
    tariffPlanEpics,
    selfPurchaseEpics,
    voiceMailEpics,
    businessAnalyticsEpics,
    readStaleEpic,
    readOldEpic,
  ),
) as RootEpic;

/** Handed on once for all of them: there are some hundred and fifty, and each action passes them all. */
export const rootEpic: RootEpic = (action$, state$) => epics(action$.pipe(share()), state$);
