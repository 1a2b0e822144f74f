import { useState } from 'react';
import { useSelector } from 'react-redux';
import { ILoaderName, Loader } from '@/server/loaders';
import { type AutoAttendantRule, EAutoAttendantAction } from '@/server/operations/models';
import { employeesAC } from '@/store/actionCreatorIndex';
import { useLoadDataByAction } from '@/store/hooks/useLoadDataByAction';
import { getEmployees, getGroupsList, getProductId } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { maskKnownNumber } from '@/texts/format';

const { actions, actionWith, actionPlaceholder } = texts.autoAttendant;
const { REDIRECT_GROUP, REDIRECT_MEMBER, REDIRECT_EXT_NUMBER } = EAutoAttendantAction;

const lists = {
  [REDIRECT_GROUP]: { read: employeesAC.getGroups, loader: new Loader(ILoaderName.GroupList) },
  [REDIRECT_MEMBER]: { read: employeesAC.getEmployees, loader: new Loader(ILoaderName.EmployeesList) },
};

/** Reads a list anew, and tells when that is done: until then what is missing may only be younger than the list. */
function useNewest(kind: keyof typeof lists) {
  const productId = useSelector(getProductId) ?? '';
  const [isRead, setIsRead] = useState(false);
  useLoadDataByAction({
    dispatchFn: () => lists[kind].read({ productId }),
    loader: lists[kind].loader,
    loadOnStart: true,
    saveDataOnUnmount: true,
    onSuccessLoad: () => setIsRead(true),
  });
  return isRead;
}

/** What a rule does with a call, and where it leads. A target that has been deleted has to be chosen anew. */
export function useActionText(execute: AutoAttendantRule['execute']): string {
  const groups = useSelector(getGroupsList);
  const employees = useSelector(getEmployees);
  const known = { [REDIRECT_GROUP]: groups, [REDIRECT_MEMBER]: employees };
  const isRead = {
    [REDIRECT_GROUP]: useNewest(REDIRECT_GROUP),
    [REDIRECT_MEMBER]: useNewest(REDIRECT_MEMBER),
  };

  if (!execute?.action) return actionPlaceholder;
  const { action, param } = execute;
  if (action !== REDIRECT_GROUP && action !== REDIRECT_MEMBER) {
    const target = action === REDIRECT_EXT_NUMBER ? maskKnownNumber(param ?? '') : param;
    return target ? actionWith(actions[action], target) : actions[action];
  }
  const name = known[action].find(({ id }) => String(id) === param)?.name;
  if (name) return actionWith(actions[action], name);
  return isRead[action] ? actionPlaceholder : actions[action];
}
