import { ILoaderName, RequestState } from '@/server/loaders';
import type { CallRecModeAll, CallRecRule, PaymentCard } from '@/server/operations/models';
import { getLoadersRequestState } from '@/store/selectorIndex';
import type { ProductState } from '../operator/model';
import type { Scene } from './scene';

const isKnown = ({ state }: Scene, loader: ILoaderName) =>
  getLoadersRequestState(state, loader) === RequestState.success;

const PRODUCT_LISTS = [
  ILoaderName.EmployeesList,
  ILoaderName.GroupList,
  ILoaderName.AniNumbers,
  ILoaderName.LoadBlackList,
];

const PAGE_SIZE = 20;
const RECORDING = [ILoaderName.GetCallRecMode, ILoaderName.GetCallRecModeAll, ILoaderName.GetCallRecSettings];

/** Ids of all that belongs to an exchange; no two exchanges share one. */
const idsOf = ({ members, groups, lines, black }: ProductState) => [
  ...[...members, ...groups].map(({ id }) => id),
  ...lines.map(({ abonent_id }) => abonent_id),
  ...black.list_numbers.map(({ number_id }) => number_id),
];

interface Group {
  id: string;
  members?: { id: string }[];
}

const listMembers = (groups: readonly Group[], { product }: Scene) =>
  product.groups.flatMap(({ id }) => {
    const members = groups.find((group) => group.id === id)?.members ?? [];
    const known = members.filter((member) => product.members.some((other) => other.id === member.id));
    return [id, ...known.map((member) => member.id).sort()];
  });

/** What the application shows before the operator has agreed to it, beside what the operator holds in the end. */
export const mirrors: Readonly<Record<string, (scene: Scene) => [shown: unknown, held: unknown]>> = {
  'the notices': (scene) => {
    const { state, account } = scene;
    const held = account.pushTokens.get(state.app.pushToken)?.notifications_payments ?? 'yes';
    const shown = state.graphAPI.data.settings?.notifications_payments;
    return [isKnown(scene, ILoaderName.getPushSettings) ? shown : held, held];
  },
  'the balance': (scene) => {
    const held = scene.account.balance;
    return [isKnown(scene, ILoaderName.getAccount) ? scene.state.graphAPI.data.account?.balance : held, held];
  },
  'the bound card': (scene) => {
    const toText = (card?: Partial<Pick<PaymentCard, 'cardNum' | 'active' | 'autoPay'>> | null) =>
      card ? `${card.cardNum} ${card.active} ${card.autoPay}` : 'none';
    const held = toText(scene.account.card);
    const shown = toText(scene.state.graphAPI.data.autoPaymentCardInfo?.cardInfo);
    return [isKnown(scene, ILoaderName.PaymentCardInfo) ? shown : held, held];
  },
  'the recording rules': (scene) => {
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
    const others = scene.account.openProducts.filter((other) => other !== scene.product).flatMap(idsOf);
    const { groupsList, widgetsWATSGroups } = scene.state.graphAPI.data;
    // Screens know by themselves when a list is still that of the exchange chosen before.
    const listed = [
      isKnown(scene, ILoaderName.PagedGroups) ? groupsList : undefined,
      isKnown(scene, ILoaderName.WidgetGroups) ? widgetsWATSGroups : undefined,
    ];
    const shown = listed.map((given) =>
      given?.list.length && !others.includes(given.list[0].id) ? toText(given.list) : held,
    );
    return [shown.join('; '), `${held}; ${held}`];
  },
  'the lists of another exchange': (scene) => {
    const { members, groups, aniNumbers, blackWhiteListInfo } = scene.state.graphAPI.data;
    const shown = JSON.stringify([members, groups, aniNumbers, blackWhiteListInfo]);
    const others = scene.account.openProducts.filter((other) => other !== scene.product).flatMap(idsOf);
    const strangers = others.filter((id) => shown.includes(`"${id}"`));
    return [PRODUCT_LISTS.every((loader) => isKnown(scene, loader)) ? strangers.join() : '', ''];
  },
};
