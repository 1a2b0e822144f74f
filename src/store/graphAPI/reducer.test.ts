/*
 * Plays actions from the real creators through GraphAPIReducer and looks at the state they leave.
 * Each case begins with the initial state, changed only by the data it passes to play. Covered are
 * the states of loaders, lists that grow or are emptied, opened calls, the choice of a product,
 * drags between groups and the black list.
 */
import { describe, expect, it } from 'vitest';
import { ILoaderName, Loader, RequestState } from '@/server/loaders';
import type { Group, Member } from '@/server/operations/models';
import type { AnyAction } from '@/server/requestOptions';
import { dateUnit } from '@/texts/DateUtil';
import { IHistoryScreensNames } from '@/texts/enumIndex';
import {
  callsAC,
  cycleAC,
  employeesAC,
  graphAPIAC,
  historyAC,
  IVRAC,
  paginationAC,
  productAC,
} from '../actionCreatorIndex';
import { getLoadersRequestError, getLoadersRequestState } from '../selectorIndex';
import type { RootState } from '../state';
import { GraphAPIReducer } from './reducer';
import { type GraphAPIState, initialGraphAPI } from './state';

/**
 * Every action works on the state the one before left, so their order matters. The data given
 * replaces whole top-level keys of the initial data.
 */
const play = (actions: AnyAction[], data: Partial<GraphAPIState['data']> = {}) =>
  actions.reduce(GraphAPIReducer, { ...initialGraphAPI, data: { ...initialGraphAPI.data, ...data } });

describe('loaders', () => {
  const a = new Loader(ILoaderName.Costs);
  const b = new Loader(ILoaderName.Payments);
  const entries = [{ loader: a }, { loader: b }];

  // The cases fix which state wins when loaders differ: initial comes before error, and error
  // before in_progress. Success needs both loaders, so one success beside a loader that never
  // started still gives initial.
  it.each([
    ['none has started', [], RequestState.initial],
    ['one has never started', [graphAPIAC.loaderSuccess({ loader: a })], RequestState.initial],
    [
      'one failed while the other runs',
      [graphAPIAC.loaderStart(entries), graphAPIAC.loaderError({ loader: a, error: 'нет' })],
      RequestState.error,
    ],
    [
      'one still runs',
      [graphAPIAC.loaderStart(entries), graphAPIAC.loaderSuccess([{ loader: a }])],
      RequestState.in_progress,
    ],
    ['all succeeded', [graphAPIAC.loaderSuccess(entries)], RequestState.success],
  ])('taken together when %s', (_, actions, expected) => {
    // The cast is enough here because the selectors under test read nothing but graphAPI.
    const state = { graphAPI: play(actions) } as RootState;

    expect(getLoadersRequestState(state, [a.key, b.key])).toBe(expected);
  });

  it('forget their error when they start again', () => {
    const failed = graphAPIAC.loaderError({ loader: a, error: 'нет' });
    // Plays the given actions from the start each time, so the three expectations don't affect one
    // another.
    const errorAfter = (...actions: AnyAction[]) =>
      getLoadersRequestError({ graphAPI: play(actions) } as RootState, a.key);

    expect(errorAfter(failed)).toBe('нет');
    expect(errorAfter(failed, graphAPIAC.loaderStart({ loader: a }))).toBe('');
    expect(errorAfter(failed, graphAPIAC.loaderClear(a))).toBe('');
  });
});

describe('stored lists', () => {
  it('grow by a further page and begin anew with the first', () => {
    const page = (offset: number, ...data: number[]) =>
      paginationAC.paginationSuccess({ data, offset, limit: 2, stateKey: 'rows' });
    const rows = (...actions: AnyAction[]) => (play(actions).data as unknown as { rows: unknown }).rows;

    // Offset 2 adds 3 to the stored 1 and 2. Below, offset 0 drops both and leaves only 4; the
    // limit has no part in it.
    expect(rows(page(0, 1, 2), page(2, 3))).toEqual({ data: [1, 2, 3] });
    expect(rows(page(0, 1, 2), page(0, 4))).toEqual({ data: [4] });
  });

  it('of calls are emptied before a first page only', () => {
    const { History } = IHistoryScreensNames;
    const stored = { callsHistoryResult: { data: [] } };
    const history = (offset: number) =>
      play([historyAC.setFilter({ screen: History, offset })], { History: stored }).data.History;

    expect(history(0)).toBeNull();
    // toBe asks for the same object: a further page must not even copy the list it is going to
    // join.
    expect(history(100)).toBe(stored);
  });

  it('of calls renew those opened before, but not by what an earlier page brought', () => {
    const call = (context_id: string, caller_name: string) => ({ context_id, caller_name });
    const one = (...calls: ReturnType<typeof call>[]) => ({
      callsHistoryOneCallResult: {
        data: Object.fromEntries(calls.map((opened) => [opened.context_id, opened])),
      },
    });
    const pages = (...list: ReturnType<typeof call>[]) => ({
      History: { callsHistoryResult: { data: [{ period: '2024-02-05', list }] } },
    });
    // This one object is sent in both pages, as when a further page comes with those before it. A
    // second call with equal fields would count as newly read, and the test would fail.
    const listed = call('1', 'список');
    const { data } = play([
      cycleAC.cycleSuccess({ historyOnes: one(call('1', 'раньше'), call('2', 'раньше')) }),
      cycleAC.cycleSuccess(pages(listed)),
      cycleAC.cycleSuccess({ historyOnes: one(call('1', 'позже'), call('2', 'раньше')) }),
      cycleAC.cycleSuccess(pages(listed, call('2', 'список'), call('3', 'список'))),
    ]);

    // Call 1 was opened again after its list came, and the repeated record must not undo that.
    // Call 2 is new to the list and renews the opened one; call 3 was never opened and isn't
    // added.
    expect(data.historyOnes).toEqual(one(call('1', 'позже'), call('2', 'список')));
  });

  it('of one product go with the choice of another; the widgets keep their period alone', () => {
    const { data, filters } = play(
      [callsAC.setFilter({ period: dateUnit.month }), productAC.setProduct(null)],
      { callRecRules: [], roles: [{ id: '1', name: 'Администратор' }] },
    );

    // Cleared by the choice of a product, whereas the roles stay: emptying those isn't part of
    // this action.
    expect(data.callRecRules).toBeUndefined();
    expect(data.roles).toHaveLength(1);
    // The month chosen for calls survives, and missed still has the day it started with, so the
    // fallback to a week isn't reached.
    expect(filters).toEqual({ calls: { period: 'month' }, missed: { period: 'day' } });
  });
});

describe('a member dragged between groups', () => {
  const group = (id: string) => ({ id, name: `Группа ${id}`, desc: null });
  const member = { id: '5', name: 'Иван', groups: [group('1'), group('2')] } as Member;
  // Always drags out of group 1, while the member is in 1 and 2, and returns the ids of his groups
  // afterwards in their order.
  const drag = (targetGroup: Pick<Group, 'id' | 'name'> | undefined, move: boolean) => {
    const action = employeesAC.moveMemberToGroup({ member, targetGroup, activeGroup: group('1'), move });
    return play([action], { members: [member] }).data.members[0].groups?.map(({ id }) => id);
  };

  // The flag reads the other way round from its name: false takes the member out of group 1, true
  // leaves him there. With group 2 as the target he is in it already and must not be listed twice.
  it.each([
    ['leaves the old one', group('3'), false, ['2', '3']],
    ['stays in both', group('3'), true, ['1', '2', '3']],
    ['is in the new one once', group('2'), false, ['2']],
    ['leaves all groups for the one without a group', group('emptyGroup'), false, []],
    ['keeps them within one group', undefined, false, ['1', '2']],
  ])('%s', (_, target, move, expected) => {
    expect(drag(target, move)).toEqual(expected);
    // The record passed in must keep its two groups, since the change belongs to a new record.
    expect(member.groups).toHaveLength(2);
  });
});

it('drops a removed number from the black list and from its index', () => {
  const entry = (number_id: string) => ({ number_id, number_type: 'tel' }) as never;
  // The same two numbers in both places: forgetting either the list or the index would show.
  const black = {
    list_numbers: [entry('1'), entry('2')],
    objectNumbers: { '7900': entry('1'), '7901': entry('2') },
  };
  const removal = IVRAC.removeNumberFromBlackListSuccess({ numberId: '1' } as never);

  expect(play([removal], { blackWhiteListInfo: { black } }).data.blackWhiteListInfo?.black).toEqual({
    list_numbers: [entry('2')],
    objectNumbers: { '7901': entry('2') },
  });
  // With no black list stored, the removal must leave the data as it was and not create an empty
  // list.
  expect(play([removal]).data).toEqual(initialGraphAPI.data);
});
