/*
 * Lists what a user can look at, as functions that turn a scene into one action, several or none.
 * `Person` draws four of them when he is made and, when he reads, calls one with the scene of that
 * moment, so that ids and loaders are fresh each time. What they dispatch isn't recorded as a
 * press, so `watch` follows no outcome of it. Where an offset is picked from a list such as 0, 0,
 * 20, the repeated zero makes the first page the likelier one.
 */
import { shownOn } from '@/navigation/shownOn';
import { ILoaderName, Loader } from '@/server/loaders';
import { paymentsCycleOptions } from '@/server/operations/queryBuilderIndex';
import type { AnyAction } from '@/server/requestOptions';
import {
  accountCostsAC,
  aniNumbersAC,
  appAC,
  businessAnalyticsAC,
  callsAC,
  costsAC,
  cycleAC,
  employeesAC,
  filtersAC,
  historyAC,
  IVRAC,
  melodiesAC,
  paymentsAC,
  productAC,
  supportAC,
  tariffPlanAC,
} from '@/store/actionCreatorIndex';
import { HistoryActions } from '@/store/actionTypeIndex';
import { dateUnit } from '@/texts/DateUtil';
import { IHistoryScreensNames } from '@/texts/enumIndex';
import { readRecording, readRules } from './changes';
import type { Scene } from './scene';
import { someOf } from './weather';

/**
 * Gives an empty id when the product has no members, and draws nothing from the random source
 * then. The two readings that use it still return their action.
 */
const someMember = ({ product, random }: Scene) =>
  product.members.length ? random.pick(product.members).id : '';

/** All that users only look at, and what they change without being told of more than a failure. */
export const readings: readonly ((scene: Scene) => AnyAction | readonly AnyAction[])[] = [
  ({ productId }) => employeesAC.getEmployees({ productId }),
  ({ productId }) => employeesAC.getEmployees({ productId, isList: true, page: 0 }),
  ({ productId }) => employeesAC.getGroups({ productId }),
  ({ productId }) => aniNumbersAC.loadAniNumbersStart(productId),
  ({ productId }) => IVRAC.loadIncomeLinesStart(productId),
  ({ productId }) => IVRAC.getFwdSchemas(productId),
  ({ productId }) => tariffPlanAC.startLoadPlanInfo({ productId, loader: new Loader(ILoaderName.planInfo) }),
  () => supportAC.receiveCategoryStart(),
  ({ random }) => supportAC.receiveRequestsStart({ offset: random.pick([0, 0, 20]), limit: 20 }),
  () => paymentsAC.loadAutoPaymentCardInfoStart(),
  ({ account, mark }) => {
    // He has paid on the gateway's page, of which the application learns only by the balance.
    account.topUp(mark);
    // The money has to be on the account before this action goes out, because the balance is all
    // that the application can learn of it. The mark handed to `topUp` isn't used up by a reading,
    // so the next press may carry the same one.
    return paymentsAC.autoPaymentSuccess();
  },
  ({ productId, product, random }) => {
    // With nobody to move or nowhere to move him there is no action: `read` flattens the empty
    // list and dispatches nothing. The check also keeps `pick` below from an empty list.
    if (!product.members.length || !product.groups.length) return [];
    const groupIds = [random.pick(product.groups).id];
    const memberId = random.pick(product.members).id;
    // Member and group are drawn apart, so he may already be in the group he is moved to.
    return employeesAC.moveMemberToNewGroup({ productId, memberId, groupIds, isResetGroups: true });
  },
  ({ productId }) => readRules(productId),
  ({ productId }) => readRecording(productId),
  // Pages that come to the front after a long time.
  ({ random }) => appAC.readShown(someOf(Object.values(shownOn), 1, random)[0] ?? []),
  ({ random }) => appAC.readShown(someOf(Object.values(shownOn), 1, random)[0] ?? []),
  () => accountCostsAC.receiveWeekAccountCostsStart(),
  () => accountCostsAC.receiveMonthAccountCostsStart(),
  ({ random }) => callsAC.setFilter({ period: random.pick([dateUnit.day, dateUnit.week]) }),
  ({ random }) =>
    historyAC.setFilter({
      screen: IHistoryScreensNames.History,
      offset: random.pick([0, 0, 100]),
      limit: 100,
    }),
  ({ productId }) =>
    filtersAC.setFilters({ screen: IHistoryScreensNames.CallRecordList, productId, offset: 0, limit: 20 }),
  ({ productId }) =>
    filtersAC.setFilters({ screen: IHistoryScreensNames.VoiceMailList, productId, offset: 0, limit: 20 }),
  () => businessAnalyticsAC.setFilter({ period: dateUnit.week }),
  ({ productId }) => melodiesAC.receiveMelodiesStart(productId),
  ({ productId }) => IVRAC.loadRegionsStart(productId),
  ({ productId }) => IVRAC.loadWidgetsStart(productId),
  ({ productId }) => IVRAC.loadBlackListStart({ productId, loader: new Loader(ILoaderName.LoadBlackList) }),
  ({ productId }) => productAC.getProductRoles(productId),
  (scene) => employeesAC.getEmployee({ productId: scene.productId, memberId: someMember(scene) }),
  (scene) => employeesAC.getMemberHistory({ productId: scene.productId, memberId: [someMember(scene)] }),
  ({ productId }) =>
    historyAC.getCallbackServiceStatusStart({
      productId,
      loader: new Loader(ILoaderName.getCallbackServiceStatus),
    }),
  ({ productId, account }) =>
    historyAC.openHistoryPreview({
      productId,
      contextId: account.calls(productId).list(new Date(0), new Date())[0]?.id ?? '',
      loader: new Loader(ILoaderName.HistoryDetailPreview),
      takeUntil: HistoryActions.CloseHistoryPreview,
    }),
  () => historyAC.closeHistoryPreview(),
  ({ random }) => costsAC.loadCostsByMonthStart({ limit: 12, offset: random.pick([0, 0, 1]) }),
  ({ random }) => cycleAC.cycleStart(paymentsCycleOptions({ limit: 12, offset: random.pick([0, 0, 1]) })),
];
