/*
 * Connects the employee and group actions with their server queries and merges everything into one
 * epic. Requests for lists are first thinned out, so that only the last of a quick series is sent.
 * An edited group is laid over the group as the server holds it by then, which keeps what others
 * have changed in the meantime. Answers to group operations are judged by the status inside them,
 * and a refusal is thrown as the reason that the loader shows.
 */
import { combineEpics } from 'redux-observable';
import { buffer, debounceTime, groupBy, map, mergeMap, type Observable } from 'rxjs';
import { NUMBER_TAKEN } from '@/server/loaders';
import type { Group, GroupSettings } from '@/server/operations/models';
import {
  createDeleteQuery,
  createGroupQuery,
  deleteEmployeeQueryOption,
  employeeQueryOptions,
  employeesQueryListOptions,
  employeesQueryOptions,
  getMemberHistoryCycleOptions,
  groupsQueryOptions,
} from '@/server/operations/queryBuilderIndex';
import { standIn } from '@/server/pipeline';
import type { QueryOptions } from '@/server/requestOptions';
import texts from '@/texts/catalogue';
import { EmployeesActions } from '../actionTypeIndex';
import { type ActionOfType, ofAction } from '../base/action';
import { aboutProduct } from '../product/aboutProduct';
import { ofChosenProduct } from '../product/ofChosenProduct';
import { isSame } from '../requests/layOver';
import { type RootEpic, report, sendEach, sendLatest, sendLatestOf } from '../requests/requestEpics';
import { sendOver, toSave } from '../requests/saveOver';
import { getEmployeeSearchPhrase, getEmployeeSort } from '../selectorIndex';
import { createEmployeeEpic } from './createEmployeeEpic';
import { layOverGroup } from './groupSettings';
import { updateEmployeeEpic } from './updateEmployeeEpic';

/** Screens that open or close together ask for the same list one after another; the last of them counts. */
const PAUSE_MS = 1000;

type Reading = ActionOfType<EmployeesActions.GetEmployees>;

/**
 * Keeps pages of the long list apart from the complete list, so that a request for one doesn't
 * swallow a request for the other within the pause.
 */
const isPage = ({ payload }: Reading) => Boolean(payload.isList);

/** The form saves what the store holds, so a late answer must not put another employee there. */
const getEmployeeEpic = sendLatest(EmployeesActions.GetEmployee, ({ payload: { productId, memberId } }) =>
  employeeQueryOptions(productId, memberId),
);

/** The last of those that follow each other. Whoever waits for another of them learns its outcome. */
const lastOfMany = (asked$: Observable<Reading>) =>
  asked$.pipe(
    buffer(asked$.pipe(debounceTime(PAUSE_MS))),
    map((asked) => {
      // Each request starts the pause again: those at 0, 400 and 900 ms come out together at 1900
      // ms, and only the third goes on.
      const last = asked[asked.length - 1];
      for (const other of asked) if (other !== last) standIn(other, last);
      return last;
    }),
  );

/**
 * The search phrase and the sort come from the store and not from the action, and they apply to
 * pages only.
 */
const getEmployeesEpic: RootEpic = (action$, state$) =>
  sendLatestOf(EmployeesActions.GetEmployees, isPage, ({ payload }, state) =>
    payload.isList
      ? employeesQueryListOptions(
          payload.productId,
          getEmployeeSearchPhrase(state),
          payload.page,
          getEmployeeSort(state),
          payload.heldRows,
        )
      : employeesQueryOptions(payload.productId),
  )(action$.pipe(ofAction(EmployeesActions.GetEmployees), groupBy(isPage), mergeMap(lastOfMany)), state$);

const getMemberHistoryActionsEpic = report(EmployeesActions.GetMemberHistory, ({ payload }) =>
  getMemberHistoryCycleOptions(payload),
);

interface GroupOutcome {
  status?: number;
  details?: unknown;
}

const { success } = texts.api.authService.codes;
const NUMBER_IN_USE = 6000;

/** The groups' own way of refusing: the reason hides among the details. */
const judgeGroup = (
  resultKey: string,
  getReason: (detail: unknown, status?: number) => string | undefined,
): Pick<QueryOptions, 'dataMapper'> => ({
  // An answer without the expected key has no status and so counts as refused. Only the first
  // detail is looked at, and what is thrown is the reason itself, undefined if there are no words
  // for it. The empty result puts nothing from the answer into the store.
  dataMapper: (_state, answer) => {
    const { status, details }: GroupOutcome = answer[resultKey] ?? {};
    if (status !== success) throw getReason(Array.isArray(details) ? details[0] : undefined, status);
    return {};
  },
});

const { numberAlreadyInUseError } = texts.group;

/**
 * Status and detail must both match; any other refusal is told without a reason.
 */
const getSavingReason = (detail: unknown, status?: number) =>
  status === NUMBER_IN_USE && detail === numberAlreadyInUseError ? NUMBER_TAKEN : undefined;

const getDeletionReason = (detail: unknown) =>
  texts.api.deleteGroup.errorMessages.find(({ code }) => code === detail)?.text;

const createGroupEpic = sendEach(
  EmployeesActions.CreateGroup,
  ({ payload: { productId, settings, paidServices, loader } }) => ({
    query: createGroupQuery(productId, settings, paidServices),
    loader,
    ...judgeGroup('groupCreate', getSavingReason),
  }),
);

const editGroupEpic = sendOver(
  EmployeesActions.EditGroup,
  ({ payload: { productId, groupId, opened, settings, paidServices, loader } }) => {
    // Left as a function because the settings to send are known only once the group has been read.
    const toRequest = (saved: GroupSettings) => ({
      query: createGroupQuery(productId, saved, paidServices, true, groupId),
      loader,
      ...judgeGroup('groupUpdate', getSavingReason),
    });
    return {
      loader,
      isTouched: !isSame(opened, settings) || Boolean(paidServices?.length),
      reading: groupsQueryOptions(productId),
      find: ({ groups }: { groups: Group[] }) => groups.find(({ id }) => id === groupId),
      // The first overlay is the group as it should become, the second, with no edits in it, the
      // group as it stands. If the user renamed A to B while a colleague changed the extension
      // from 11 to 12, they are B with 12 and A with 12.
      toChange: (group: Group) => {
        const change = toSave(
          layOverGroup(opened, settings, group),
          layOverGroup(settings, settings, group),
          toRequest,
        );
        // An option that is bought without any change doesn't show in the group.
        return isSame(opened, settings) ? { ...change, isStored: false } : change;
      },
    };
  },
);

const deleteGroupEpic = sendEach(
  EmployeesActions.DeleteGroup,
  ({ payload: { productId, groupId, loader } }) => ({
    query: createDeleteQuery(productId, groupId),
    loader,
    ...judgeGroup('groupDelete', getDeletionReason),
  }),
);

/**
 * The action names no product, so it is taken from the store.
 */
const deleteEmployeeEpic = sendLatest(
  EmployeesActions.DeleteEmployee,
  ({ payload: { member, loader } }, state) =>
    aboutProduct(state, (productId) => deleteEmployeeQueryOption(member, productId, loader)),
);

/**
 * Only the readings go through `ofChosenProduct`; its handling of the chosen exchange doesn't
 * extend to saves and deletions.
 */
export const employeesEpics = combineEpics(
  createGroupEpic,
  editGroupEpic,
  deleteGroupEpic,
  createEmployeeEpic,
  updateEmployeeEpic,
  deleteEmployeeEpic,
  ofChosenProduct(getEmployeeEpic, getEmployeesEpic, getMemberHistoryActionsEpic),
);
