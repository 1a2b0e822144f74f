/*
 * Reads one employee and his calls, shows them as a card and opens the screens that belong to it.
 * The record comes from the store's single place for an employee and counts only when its id is
 * the one asked for. The states of the read and of a running save together decide whether editing
 * is locked. On leaving, the card empties that place and asks for the lists again if what they
 * show no longer fits.
 */
import { useEffect, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { NoticeDialog } from '@/blocks/AccountNotice';
import { Loadable, Page } from '@/components';
import { useChange, useHandler } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import {
  ILoaderName,
  isRequestStateError,
  isRequestStateLoading,
  Loader,
  RECORD_GONE,
  RequestState,
  updateEmployeeLoader,
} from '@/server/loaders';
import type { Member } from '@/server/operations/models';
import { PERMISSION } from '@/services/PermissionService';
import { usePermission } from '@/services/usePermission';
import { employeesAC } from '@/store/actionCreatorIndex';
import { useLoadDataByAction } from '@/store/hooks/useLoadDataByAction';
import { useOtherExchange } from '@/store/hooks/useOtherExchange';
import { readAgain } from '@/store/requests/stale';
import {
  findRole,
  getAccount,
  getEmployeesList,
  getProductId,
  getProductRoles,
  getSingleEmployee,
  selectRequestState,
} from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { CardSkeleton } from './CardSkeleton';
import { EmployeeCardView } from './EmployeeCardView';
import { useMemberCalls } from './useMemberCalls';

const { employeeCard, newEmployee, byGroups } = texts.employees;

const getUpdateState = selectRequestState(updateEmployeeLoader.key);

/**
 * Compares only these three fields, so a changed email does not make a list outdated. Two records
 * without auto_secretary count as equal, since both statuses are undefined.
 */
const isShownAs = (shown: Member, { name, extension, auto_secretary }: Member) =>
  shown.name === name &&
  shown.extension === extension &&
  shown.auto_secretary?.status === auto_secretary?.status;

/** One employee: who he is, how he is reached, whom he spoke with. */
export function EmployeeCardNew({ navigation, route }: ScreenProps<'EmployeeCardNew'>) {
  const { memberId } = route.params;
  const store = useStore<RootState>();
  const { dispatch } = store;
  const productId = useSelector(getProductId) ?? '';
  const account = useSelector(getAccount);
  const roles = useSelector(getProductRoles);
  // Undefined when the lists read so far do not hold him; leave then has nothing to compare with
  // and does not ask for the pages because of a difference.
  const listed = useSelector(getEmployeesList).find(({ id }) => id === memberId);
  const detail = useSelector(getSingleEmployee);
  // The store has room for one record: a late answer may be another employee's.
  const member = detail?.id === memberId ? (detail as Member) : undefined;
  const canEdit = usePermission(PERMISSION.EDIT_MEMBER);
  const [isNoticeShown, setIsNoticeShown] = useState(false);

  const calls = useMemberCalls(memberId);
  const { loadData, requestState, requestError } = useLoadDataByAction({
    dispatchFn: () => employeesAC.getEmployee({ productId, memberId }),
    loader: new Loader(ILoaderName.Employee),
    loadOnStart: true,
  });
  // Until he is read again after a save, which may go on behind this card, an editor would begin with the old record.
  const updateState = useSelector(getUpdateState);
  // After a failed read the record is held back even if the store still has it, so that the
  // failure shows and nothing old can be edited.
  const shown = isRequestStateError(requestState) ? undefined : member;
  // Locked while there is no record, while it is being read and while a save is running; either
  // state alone is enough.
  const isLocked = !shown || isRequestStateLoading(requestState, updateState);
  const isGone = requestError === RECORD_GONE;
  useOtherExchange(() => navigation.goBack());
  // Both the calls and the record belong to the exchange, so a change of its id asks for both
  // again.
  useChange(productId, () => {
    calls.load();
    loadData();
  });
  // The member compared here is the one from the render, so emptying the store first does not
  // disturb the check. If the list says extension 101 and the record says 102, the pages are read
  // again; if the three compared fields agree, they are left alone. Without a record only a failed
  // read counts, not one that was still going on.
  const leave = useHandler(() => {
    dispatch(employeesAC.resetEmployee());
    // A list that still says the same keeps its place.
    const isOutdated = member ? listed && !isShownAs(listed, member) : isRequestStateError(requestState);
    if (isOutdated) readAgain(['memberPages'], productId, store.getState()).forEach(dispatch);
    // An employee who is gone makes more than the pages outdated, so the members are read again as
    // well.
    if (isGone) readAgain(['members'], productId, store.getState()).forEach(dispatch);
  });
  // Registered as a cleanup, so the store's place is emptied when the card closes and not when it
  // opens.
  useEffect(() => leave, [leave]);

  // A gone record is reported as a success without data, which brings up the text about the
  // missing record instead of an offer to retry. Every other state but an error is reported as
  // still loading: a finished read whose record is not in the store, or is another employee's,
  // would otherwise look like a gone one.
  const getLoadState = () => {
    if (isGone) return RequestState.success;
    return isRequestStateError(requestState) ? requestState : RequestState.in_progress;
  };

  // The funds are checked before the editor opens; without a record the press does nothing.
  const edit = () => {
    if (account?.isInsufficientFunds) setIsNoticeShown(true);
    else if (member) navigation.navigate('AddEmployee', { member, isCreate: false });
  };

  // Inside Loadable the name member means the data handed back to the render function, which is
  // shown, and no longer the outer variable that may be undefined.
  return (
    <Page
      title={newEmployee.roleList.employee}
      rightNavBarItem={{ title: texts.global.change, disabled: !canEdit || isLocked, onPress: edit }}
    >
      <Loadable
        data={shown}
        state={getLoadState()}
        onRetry={loadData}
        emptyText={texts.global.recordGone}
        skeleton={<CardSkeleton />}
      >
        {(member) => (
          <EmployeeCardView
            member={member}
            role={findRole(roles, member.role_id)?.name}
            calls={calls.calls}
            isLocked={isLocked}
            openAutoAttendant={() => navigation.navigate('AutoAttendant')}
            openTelephony={() => navigation.navigate('EditEmployeeTelephony', { member })}
            openGroups={() =>
              navigation.navigate('EmployeeGroupNew', {
                groupsMember: member.groups,
                title: byGroups,
                navigationDisable: true,
              })
            }
            openCall={({ context_id }) => navigation.navigate('HistoryDetail', { id: context_id })}
            openCalls={() =>
              navigation.navigate('MemberHistory', {
                filter: { employees: [member.id] },
                title: employeeCard.title(member.name),
              })
            }
          />
        )}
      </Loadable>
      <NoticeDialog
        type="blockInsufficientFundsMembers"
        isVisible={isNoticeShown}
        onRequestClose={() => setIsNoticeShown(false)}
      />
    </Page>
  );
}
