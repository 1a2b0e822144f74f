/*
 * Compares what the application's store shows with what the simulated operator holds, one named
 * check for each part of the screens. Each check turns both sides into plain values or text of the
 * same form and returns them as a pair, and a difference within the pair means that the
 * application shows something untrue. Where there is nothing fair to compare, a check returns two
 * equal values instead. The checks read the scene and change nothing in it, so they can run in any
 * order.
 */
import { ILoaderName, RequestState } from '@/server/loaders';
import type { BlackListNumber, CallRecModeAll, CallRecRule, PaymentCard } from '@/server/operations/models';
import { getCurrentProductInfo, getLoadersRequestState } from '@/store/selectorIndex';
import type { ProductState } from '../operator/model';
import { callRecord } from '../operator/resolvers/callRecords';
import type { Scene } from './scene';

const isKnown = ({ state }: Scene, loader: ILoaderName) =>
  getLoadersRequestState(state, loader) === RequestState.success;

const PRODUCT_LISTS = [
  ILoaderName.EmployeesList,
  ILoaderName.GroupList,
  ILoaderName.AniNumbers,
  ILoaderName.LoadBlackList,
];

/**
 * Paged lists are compared by their first page only, so the operator's side is cut to this length.
 */
const PAGE_SIZE = 20;
/**
 * The text about who is recorded is put together from three answers, so all three loaders must
 * have succeeded before it is compared.
 */
const RECORDING = [ILoaderName.GetCallRecMode, ILoaderName.GetCallRecModeAll, ILoaderName.GetCallRecSettings];

/** Ids of all that belongs to an exchange; no two exchanges share one. */
const idsOf = ({ members, groups, lines, black }: ProductState) => [
  ...[...members, ...groups].map(({ id }) => id),
  ...lines.map(({ abonent_id }) => abonent_id),
  ...black.list_numbers.map(({ number_id }) => number_id),
];

/** Nothing is compared that was never read, or whose last reading has failed. */
const ifKnown = (scene: Scene, loader: ILoaderName, shown: unknown, held: unknown): [unknown, unknown] =>
  isKnown(scene, loader) && shown !== undefined ? [shown, held] : [held, held];

/**
 * Sorting makes the order of the records irrelevant, and join writes null and undefined as
 * nothing, so a missing name equals a null one. The records ['2', 'Anna'] and ['1', null] become
 * '1 , 2 Anna'.
 */
const toLines = <T>(records: readonly T[], toLine: (record: T) => readonly unknown[]) =>
  records
    .map((record) => toLine(record).join(' '))
    .sort()
    .join(', ');

interface Employee {
  id: string;
  name?: string | null;
  extension?: string | null;
  numbers?: readonly { number?: string | null }[] | null;
}

/**
 * The numbers keep the order in which they were given, so the same numbers in another order count
 * as a difference.
 */
const toEmployee = ({ id, name, extension, numbers }: Employee) => [
  id,
  name,
  extension,
  ...(numbers ?? []).map(({ number }) => number),
];

interface Group {
  id: string;
  members?: { id: string }[];
}

/**
 * Walks the operator's groups, not the given ones, so both sides list the same groups in the same
 * order. A group that is absent from the given list reads like one without members.
 */
const listMembers = (groups: readonly Group[], { product }: Scene) =>
  product.groups.flatMap(({ id }) => {
    const members = groups.find((group) => group.id === id)?.members ?? [];
    // Members whom the operator no longer has as employees are left out on both sides. A group 7
    // with members 3, 1 and 9, where 9 is gone, gives 7, 1, 3.
    const known = members.filter((member) => product.members.some((other) => other.id === member.id));
    return [id, ...known.map((member) => member.id).sort()];
  });

/** What the application shows before the operator has agreed to it, beside what the operator holds in the end. */
export const mirrors: Readonly<Record<string, (scene: Scene) => [shown: unknown, held: unknown]>> = {
  'the notices': (scene) => {
    const { state, account } = scene;
    // A push token that the operator has no settings for counts as 'yes', so the default must be
    // the same as the one the application is expected to show.
    const held = account.pushTokens.get(state.app.pushToken)?.notifications_payments ?? 'yes';
    const shown = state.graphAPI.data.settings?.notifications_payments;
    return [isKnown(scene, ILoaderName.getPushSettings) ? shown : held, held];
  },
  'the balance': (scene) => {
    const held = scene.account.balance;
    // Unlike ifKnown, this lets an undefined balance through: after a successful reading, a
    // balance missing from the store is a difference.
    return [isKnown(scene, ILoaderName.getAccount) ? scene.state.graphAPI.data.account?.balance : held, held];
  },
  'the bound card': (scene) => {
    // Having no card is a value of its own, 'none', so a card that stays on the screen after it
    // was unbound is noticed, and so is one that never appeared.
    const toText = (card?: Partial<Pick<PaymentCard, 'cardNum' | 'active' | 'autoPay'>> | null) =>
      card ? `${card.cardNum} ${card.active} ${card.autoPay}` : 'none';
    const held = toText(scene.account.card);
    const shown = toText(scene.state.graphAPI.data.autoPaymentCardInfo?.cardInfo);
    return [isKnown(scene, ILoaderName.PaymentCardInfo) ? shown : held, held];
  },
  'the options': (scene) => {
    const toOption = ({ code, status }: { code?: string | null; status?: unknown }) => [code, status];
    const shown = getCurrentProductInfo(scene.state)?.services;
    const held = toLines(scene.product.services, toOption);
    // The && passes a missing product on as undefined, which ifKnown does not compare. An empty
    // list of options is still truthy and is compared as an empty text.
    return ifKnown(scene, ILoaderName.ProductInfo, shown && toLines(shown, toOption), held);
  },
  'the tariff': (scene) =>
    ifKnown(
      scene,
      ILoaderName.tariffInfo,
      scene.state.graphAPI.data.tariffInfo?.tariff_id,
      scene.product.tariff.id,
    ),
  'the plan': (scene) =>
    ifKnown(scene, ILoaderName.planInfo, scene.state.graphAPI.data.planInfo?.plan_id, scene.product.planId),
  'the price of recording': (scene) =>
    ifKnown(
      scene,
      ILoaderName.GetCallRecTariff,
      scene.state.graphAPI.data.callRecTariff?.find(({ active }) => active)?.mode,
      scene.product.recording.tariff,
    ),
  'the room in the cloud': (scene) =>
    ifKnown(
      scene,
      ILoaderName.getCloudStorageInfo,
      scene.state.graphAPI.data.cloudStorageInfo?.available_space,
      scene.product.cloud.available_space,
    ),
  'the speech services': (scene) => {
    const shown = scene.state.graphAPI.data.getSpeechToTextServiceState?.speechAnltService;
    const { SPEECH_ANLT_PAY1, SPEECH_ANLT_PAY2 } = scene.product.speech;
    // A service missing from a loaded answer is written as 'undefined' and so differs from the
    // operator's status. Only a missing answer as a whole is passed over.
    return ifKnown(
      scene,
      ILoaderName.getSpeechToTextService,
      shown && `${shown.SPEECH_ANLT_PAY1?.status} ${shown.SPEECH_ANLT_PAY2?.status}`,
      `${SPEECH_ANLT_PAY1} ${SPEECH_ANLT_PAY2}`,
    );
  },
  'the employees': (scene) =>
    ifKnown(
      scene,
      ILoaderName.EmployeesList,
      toLines(scene.state.graphAPI.data.members, toEmployee),
      toLines(scene.product.members, toEmployee),
    ),
  'the listed employees': (scene) => {
    const { list } = scene.state.graphAPI.data.membersList;
    // The first entry tells whose list it is. If it is not an employee of this exchange, or the
    // list is empty, the list is not compared.
    const isListed = scene.product.members.some(({ id }) => id === list[0]?.id);
    // sort works in place, so it is given a copy; otherwise the check would reorder the operator's
    // own employees. The names are ordered by Russian rules before the first page is cut off.
    const byName = [...scene.product.members].sort((one, other) => one.name.localeCompare(other.name, 'ru'));
    const held = toLines(byName.slice(0, PAGE_SIZE), toEmployee);
    return ifKnown(scene, ILoaderName.MembersList, isListed ? toLines(list, toEmployee) : held, held);
  },
  'the open employee': (scene) => {
    const shown = scene.state.graphAPI.data.memberDetail;
    // An employee whom the operator no longer has leaves held undefined, and the check then
    // returns two empty texts. A details screen may thus outlive its employee without counting as
    // a difference.
    const held = scene.product.members.find(({ id }) => id === shown?.id);
    return shown?.id && held
      ? ifKnown(
          scene,
          ILoaderName.Employee,
          toEmployee(shown as Employee).join(' '),
          toEmployee(held).join(' '),
        )
      : ['', ''];
  },
  'the numbers': (scene) => {
    const toLine = ({ number, number_desc }: { number: string; number_desc?: string | null }) => [
      number,
      number_desc ?? '',
    ];
    const shown = scene.state.graphAPI.data.outgoingNumbers;
    return ifKnown(
      scene,
      ILoaderName.AniNumbers,
      toLines(shown, toLine),
      toLines(scene.product.lines, toLine),
    );
  },
  'the schemes': (scene) => {
    const toScheme = ({ id, name }: { id: string; name: string }) => [id, name];
    const shown = scene.state.graphAPI.data.fwdSchemas;
    // Another exchange empties them until their screen opens again.
    if (shown.length === 0) return ['', ''];
    return ifKnown(
      scene,
      ILoaderName.IVRSchemes,
      toLines(shown, toScheme),
      toLines(scene.product.schemes, toScheme),
    );
  },
  'the black list': (scene) => {
    const toEntry = ({ number_id, number, comment }: Partial<BlackListNumber>) => [
      number_id,
      number,
      comment ?? '',
    ];
    const shown = scene.state.graphAPI.data.blackWhiteListInfo?.black?.list_numbers;
    const held = toLines(scene.product.black.list_numbers as BlackListNumber[], toEntry);
    return ifKnown(scene, ILoaderName.LoadBlackList, shown && toLines(shown, toEntry), held);
  },
  "the home screen's calls": (scene) => {
    const { account, productId, product, state } = scene;
    const days = state.graphAPI.data.widgetsWATSCalls?.callsHistoryResult?.data ?? [];
    const shown = days.flatMap(({ list }) => list);
    // The period starts in 1970, so that no call is left out for its age. callRecord gets the
    // exchange as it is now, and the descriptions it writes are the ones that the screen is
    // measured against.
    const calls = account.calls(productId).list(new Date(0), new Date()).map(callRecord(product));
    // Goes by the calls on the screen: each is matched by context_id, and one that the operator
    // does not list is compared with itself. Calls that are missing from the screen are therefore
    // no difference; what is checked is the description of those shown.
    const held = shown.map((call) => calls.find(({ context_id }) => context_id === call.context_id) ?? call);
    const toCall = (call: Pick<(typeof shown)[number], 'context_id' | 'internal_number_desc'>) => [
      call.context_id,
      call.internal_number_desc,
    ];
    return ifKnown(scene, ILoaderName.HistoryWidget, toLines(shown, toCall), toLines(held, toCall));
  },
  'the recording rules': (scene) => {
    // The rules are not sorted here, so their order counts as well. A rule without a description
    // ends in a space on both sides, whether desc is null or undefined.
    const toText = (rules: readonly Partial<CallRecRule>[]) =>
      rules.map(({ id, active, desc }) => `${id} ${active} ${desc ?? ''}`).join(', ');
    const held = toText(scene.product.recording.rules as Partial<CallRecRule>[]);
    const shown = scene.state.graphAPI.data.callRecRules;
    return [shown && isKnown(scene, ILoaderName.GetCallRecRules) ? toText(shown) : held, held];
  },
  'who is recorded': (scene) => {
    const toText = ({ incoming, outgoing, internal, exclude_members }: Partial<CallRecModeAll>) =>
      JSON.stringify([incoming, outgoing, internal, exclude_members?.map(({ id }) => Number(id))]);
    const { mode, all, settings } = scene.product.recording;
    const held = [mode, toText(all as Partial<CallRecModeAll>), settings.rec_on_demand].join(' ');
    const { callRecMode, callRecModeAll, callRecSettings } = scene.state.graphAPI.data;
    const areKnown = RECORDING.every((loader) => isKnown(scene, loader));
    if (!areKnown || !callRecMode || !callRecModeAll?.exclude_members || !callRecSettings?.data) {
      return [held, held];
    }
    // The application holds a list of modes with one marked active, while the operator holds just
    // the mode, so the active one is picked out first.
    const active = callRecMode.find((each) => each.active)?.mode;
    return [[active, toText(callRecModeAll), callRecSettings.data.rec_on_demand].join(' '), held];
  },
  'the groups': (scene) => {
    const held = listMembers(scene.product.groups, scene).join(' ');
    const shown = listMembers(scene.state.graphAPI.data.groups as Group[], scene).join(' ');
    return [isKnown(scene, ILoaderName.GroupList) ? shown : held, held];
  },
  'the listed groups': (scene) => {
    const toText = (groups: readonly { id: string }[]) => groups.map(({ id }) => id).join(' ');
    const held = toText(scene.product.groups.slice(0, PAGE_SIZE));
    // Ids are unique across exchanges, so finding one of these in a list proves that the list
    // belongs to another exchange.
    const others = scene.account.openProducts.filter((other) => other !== scene.product).flatMap(idsOf);
    const { groupsList, widgetsWATSGroups } = scene.state.graphAPI.data;
    // Screens know by themselves when a list is still that of the exchange chosen before.
    const listed = [
      isKnown(scene, ILoaderName.PagedGroups) ? groupsList : undefined,
      isKnown(scene, ILoaderName.WidgetGroups) ? widgetsWATSGroups : undefined,
    ];
    // The operator's text stands in for a list that is unread, empty or begins with a group of
    // another exchange, so that list cannot cause a difference.
    const shown = listed.map((given) =>
      given?.list.length && !others.includes(given.list[0].id) ? toText(given.list) : held,
    );
    // The operator's text is doubled because two lists are checked at once. If it is '4 5' and
    // only the first list lacks group 5, the pair is '4; 4 5' and '4 5; 4 5'.
    return [shown.join('; '), `${held}; ${held}`];
  },
  'the lists of another exchange': (scene) => {
    const { members, groups, aniNumbers, blackWhiteListInfo } = scene.state.graphAPI.data;
    const shown = JSON.stringify([members, groups, aniNumbers, blackWhiteListInfo]);
    const others = scene.account.openProducts.filter((other) => other !== scene.product).flatMap(idsOf);
    // The quotes make the search match whole ids: without them, 12 would also be found inside
    // 4120.
    const strangers = others.filter((id) => shown.includes(`"${id}"`));
    // The result names the foreign ids, and an empty text means there are none. All four lists
    // must have been read successfully, since one still waiting for its answer may rightly hold
    // the former exchange's records.
    return [PRODUCT_LISTS.every((loader) => isKnown(scene, loader)) ? strangers.join() : '', ''];
  },
};
