/*
 * Drives a real store against an in-memory operator and compares two views of a group's members:
 * what the store shows and what the operator has stored. Time is faked, so a test dispatches a
 * change, steps past the pause before saving and any delay set as a fault, and then compares both
 * views. Faults must be set before the request they are meant for leaves. The first block covers
 * reordering within a group, the second a member who changes groups.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { ILoaderName, Loader } from '@/server/loaders';
import type { Group } from '@/server/operations/models';
import { ErrorHandler } from '@/services/ErrorHandler';
import { openProduct, watchRequests } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { appAC, authAC, employeesAC, productAC } from '../actionCreatorIndex';
import { getGroupsList, getLoaders, getProducts } from '../selectorIndex';

vi.mock('@/platform/dialogs/dialogs', () => ({ showAlert: vi.fn() }));

let app: Awaited<ReturnType<typeof startTestStore>>;
let productId: string;
let alert: ReturnType<typeof vi.spyOn>;

beforeEach(async () => {
  app = await startTestStore();
  productId = await openProduct(app);
  alert = vi.spyOn(ErrorHandler, 'alert').mockImplementation(() => {});
  // The clock is faked only after the store has started and the product is open, so both of these
  // run on real time.
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

const groups = () => getGroupsList(app.getState());
const pass = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds);
const shown = (index: number) => groups()[index].members?.map(({ id }) => id);
/**
 * Looks the group up by the id that the store has at this index, so the store must still hold the
 * groups. After a sign-off or a switch of product a test has to keep its own reference to the
 * operator's groups.
 */
const saved = (index: number) =>
  app.operator
    .account('demo')
    .product(productId)
    .groups.find(({ id }) => id === groups()[index].id)
    ?.members.map(({ id }) => id);

/** Puts the group's last member first, as a screen does: in its copy of all groups. */
const rotate = (index: number, loader?: Loader) => {
  // With members A, B, C the result is C, A, B with orders 1, 2, 3. The order is renumbered along
  // with the array, so both tell the same sequence.
  const changed = groups().map((group, position): Group => {
    const members = group.members ?? [];
    const rotated = [...members.slice(-1), ...members.slice(0, -1)];
    return position === index
      ? { ...group, members: rotated.map((member, order) => ({ ...member, order: order + 1 })) }
      : group;
  });
  // The whole list is handed over, but only the group named by its id is due for saving.
  app.dispatch(employeesAC.changeGroups(changed, [changed[index].id], loader));
};

describe('a changed order of members', () => {
  // Group 0 changes at 0 ms and is due at 1000. Group 2 changes at 600 and again at 1200, which
  // moves its save from 1600 to 2200. At 2300 that makes two requests; without the restarted pause
  // there would be three.
  it('is shown at once and saved after a pause, each group for itself', async () => {
    const sent = watchRequests(app);
    const [first, third] = [shown(0), shown(2)];
    rotate(0);
    await pass(600);
    rotate(2);
    await pass(600);
    rotate(2);
    await pass(1100);

    expect(shown(0)).toEqual([first?.at(-1), ...(first?.slice(0, -1) ?? [])]);
    // Two rotations bring the last two members to the front in their old sequence: A, B, C, D
    // becomes C, D, A, B.
    expect(shown(2)).toEqual([...(third?.slice(-2) ?? []), ...(third?.slice(0, -2) ?? [])]);
    expect([saved(0), saved(2)]).toEqual([shown(0), shown(2)]);
    expect(sent('groupUpdate')).toHaveLength(2);
  });

  it('survives groups that were read before it was saved', async () => {
    // The reading takes 1500 ms and so is still running when the pause ends at 1000.
    app.operator.faults.set({ on: 'groups', delay: 1500, times: 1 });
    app.dispatch(employeesAC.getGroups({ productId }));
    rotate(0);
    const changed = shown(0);
    await pass(2000);
    expect(shown(0)).toEqual(changed);

    app.dispatch(employeesAC.getGroups({ productId }));
    await pass(100);
    expect(shown(0)).toEqual(changed);
    // Nothing is remembered as unsaved any more, so the order shown now rests on what the operator
    // answered.
    expect(app.getState().graphAPI.unsavedGroups).toEqual({});
  });

  it('survives a look at another product within the pause', async () => {
    const [first, second] = getProducts(app.getState()) ?? [];
    rotate(0);
    const changed = shown(0);
    // Both switches together take 400 ms, well within the pause of 1000.
    for (const product of [second, first]) {
      app.dispatch(productAC.setProduct(product));
      await pass(200);
    }
    expect(shown(0)).toEqual(changed);
    await pass(2000);

    expect([shown(0), saved(0)]).toEqual([changed, changed]);
  });

  it('goes out in turn while an earlier save of the group is still running', async () => {
    // The first save runs from 1000 to 4000 ms. The second rotation, at 1100, is due at 2100 and
    // has to wait for it.
    app.operator.faults.set({ on: 'groupUpdate', delay: 3000, times: 1 });
    rotate(0);
    await pass(1100);
    rotate(0);
    await pass(4000);

    expect(saved(0)).toEqual(shown(0));
  });

  it.each([
    ['refuses it', { result: { status: 5005, details: [] } }],
    ['breaks down', { answer: 500 }],
  ])('is taken back and told when the server %s', async (_, fault) => {
    const before = shown(0);
    app.operator.faults.set({ on: 'groupUpdate', ...fault });
    rotate(0);
    await pass(2000);

    expect(shown(0)).toEqual(before);
    expect(alert).toHaveBeenCalledOnce();
  });

  it('has failed, too, where the save before took it along in vain', async () => {
    const before = shown(0);
    // The first save leaves at 1000 ms and its answer takes until 1500, so the second rotation at
    // 1200 falls in between. Both changes are undone, with one alert for the two, and the second
    // one's loader must still end in an error.
    app.operator.faults.set({ on: 'groupUpdate', answer: 503, delay: 500, times: 2 });
    rotate(0);
    await pass(1200);
    const loader = new Loader(ILoaderName.AddEmployeesToGroup);
    rotate(0, loader);
    await pass(3000);
    expect(shown(0)).toEqual(before);
    expect(saved(0)).toEqual(before);
    expect(getLoaders(app.getState())[loader.key]?.state).toBe('error');
    expect(alert).toHaveBeenCalledOnce();
  });

  it.each([401, 'dropped' as const])('is saved although the first try ends in %s', async (answer) => {
    app.operator.faults.set({ on: 'groupUpdate', answer, times: 1 });
    rotate(0);
    await pass(2000);
    app.dispatch(appAC.networkErrorsRetryStart());
    await pass(1000);

    expect(saved(0)).toEqual(shown(0));
    expect(alert).not.toHaveBeenCalled();
  });

  it('is no failure when it is saved but no answer to it arrives', async () => {
    // With acts the operator carries the change out and only its answer is an error.
    app.operator.faults.set({ on: 'groupUpdate', answer: 500, acts: true });
    rotate(0);
    const changed = shown(0);
    await pass(3000);

    expect([shown(0), saved(0)]).toEqual([changed, changed]);
    expect(alert).not.toHaveBeenCalled();
  });

  it("doesn't get lost when the user signs off within the pause", async () => {
    rotate(0);
    const changed = shown(0);
    // Taken before signing off, because the store's groups are empty afterwards and could no
    // longer lead to the stored ones.
    const { groups: onServer } = app.operator.account('demo').product(productId);
    app.dispatch(authAC.logoffStart());
    await pass(2000);

    expect(onServer[0].members.map(({ id }) => id)).toEqual(changed);
    expect(groups()).toEqual([]);
  });
});

describe('a member who moves to another group', () => {
  const move = () => {
    const [from, to] = groups();
    const memberId = from.members?.[0].id ?? '';
    // Only the move is dispatched here; leaving the old group follows from its success, by way of
    // fromGroupId.
    app.dispatch(
      employeesAC.moveMemberToNewGroup({ productId, memberId, groupIds: [to.id], fromGroupId: from.id }),
    );
    return memberId;
  };

  it('leaves his old one, where another left a moment before', async () => {
    const gone = shown(0)?.at(-1) ?? '';
    app.dispatch(employeesAC.leaveGroup({ productId, groupId: groups()[0].id, memberId: gone }));
    const memberId = move();
    await pass(3000);
    expect(saved(0)).toEqual(shown(0));
    expect(saved(0)).not.toContain(gone);
    expect(saved(0)).not.toContain(memberId);
    expect(saved(1)).toContain(memberId);
  });

  it.each([504, 503])('leaves his old one also when the answer gets lost: %s', async (answer) => {
    app.operator.faults.set({ on: 'memberUpdateGroups', answer, acts: true });
    const memberId = move();
    await pass(3000);
    expect(saved(0)).not.toContain(memberId);
    expect(saved(1)).toContain(memberId);
    expect(alert).not.toHaveBeenCalled();
  });

  it('leaves his old one also when another exchange is opened before the answer', async () => {
    // Held directly, since the store shows another product's groups by the time of the check.
    const { groups: onServer } = app.operator.account('demo').product(productId);
    app.operator.faults.set({ on: 'memberUpdateGroups', delay: 500, times: 1 });
    const memberId = move();
    app.dispatch(productAC.setProduct(getProducts(app.getState())?.[1] ?? null));
    await pass(3000);
    const isIn = onServer.slice(0, 2).map(({ members }) => members.some(({ id }) => id === memberId));
    expect(isIn).toEqual([false, true]);
  });

  it('does not come back with the next save of a group that his own form took him out of', async () => {
    const [from, to] = groups();
    const memberId = from.members?.[0].id ?? '';
    // Without fromGroupId no separate leaving follows; isResetGroups alone takes him out of the
    // old group.
    app.dispatch(
      employeesAC.moveMemberToNewGroup({ productId, memberId, groupIds: [to.id], isResetGroups: true }),
    );
    await pass(1000);
    rotate(0);
    await pass(2000);
    expect(saved(0)).not.toContain(memberId);
    expect(saved(1)).toContain(memberId);
  });

  it('stays when he was dragged to one that refuses him', async () => {
    const [from, to] = groups();
    const [member, ...others] = from.members ?? [];
    const moved = groups().map((group) => {
      if (group === from) return { ...from, members: others };
      return group === to ? { ...to, members: [...(to.members ?? []), { ...member, order: 99 }] } : group;
    });
    app.operator.faults.set({ on: 'groupUpdate', result: { status: 5005 }, times: 1 });
    // The new group is listed first, so its save meets the single refusal. The old group must then
    // keep him as well.
    app.dispatch(employeesAC.changeGroups(moved, [to.id, from.id]));
    await pass(3000);
    expect(saved(0)).toContain(member.id);
    expect([shown(0), shown(1)]).toEqual([saved(0), saved(1)]);
  });

  it('stays when the answer gets lost and the new one is gone', async () => {
    const stored = app.operator.account('demo').product(productId);
    app.operator.faults.set({ on: 'memberUpdateGroups', answer: 504, times: 1 });
    const memberId = move();
    // The reading that follows the lost answer can't find the new group, so the move counts as not
    // made.
    stored.groups.splice(1, 1);
    await pass(3000);
    expect(saved(0)).toContain(memberId);
    expect(alert).toHaveBeenCalledOnce();
  });

  it('stays when the new one refuses him', async () => {
    app.operator.faults.set({ on: 'memberUpdateGroups', result: { status: 5005, details: 'отказ' } });
    const memberId = move();
    await pass(3000);
    expect(saved(0)).toContain(memberId);
    expect(alert).toHaveBeenCalledOnce();
  });

  it('shows in the new one although the answer that he is there broke', async () => {
    app.operator.faults.set({ on: 'memberUpdateGroups', answer: 503, acts: true });
    // Nor can be read at once where he is.
    app.operator.faults.set({ on: 'groups', answer: 504, times: 1 });
    const memberId = move();
    await pass(3000);
    // He was moved, but the reading that would prove it failed too, so a failure is told although
    // the list turns out right.
    expect(alert).toHaveBeenCalledOnce();
    expect(saved(1)).toContain(memberId);
    expect(shown(1)).toEqual(saved(1));
  });
});
