import type { Loader } from '@/server/loaders';
import { createGroupQuery, type GroupSettings, type PaidServiceEntry } from '@/server/operations/groups';
import { employeesAC } from '../actionCreatorIndex';

interface GroupSave {
  productId: string;
  /** Without it a group is created. */
  groupId?: string;
  settings: GroupSettings;
  /** What the user has agreed to pay for. */
  paidServices?: readonly Pick<PaidServiceEntry, 'code'>[];
  loader: Loader;
}

/** The action that saves a group. */
export const saveGroup = ({ productId, groupId, settings, paidServices, loader }: GroupSave) => {
  const isUpdate = groupId !== undefined;
  const query = createGroupQuery(productId, settings, paidServices, isUpdate, groupId);
  return isUpdate ? employeesAC.editGroup({ query, loader }) : employeesAC.createGroup({ query, loader });
};
