import { ILoaderName, RequestState } from '@/server/loaders';
import { getLoadersRequestState } from '@/store/selectorIndex';
import type { Scene } from './scene';

const isKnown = ({ state }: Scene, loader: ILoaderName) =>
  getLoadersRequestState(state, loader) === RequestState.success;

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
  'the groups': (scene) => {
    const held = listMembers(scene.product.groups, scene).join(' ');
    const shown = listMembers(scene.state.graphAPI.data.groups as Group[], scene).join(' ');
    return [isKnown(scene, ILoaderName.GroupList) ? shown : held, held];
  },
};
