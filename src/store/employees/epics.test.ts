/*
 * Drives the employee and group epics through a started store and compares two sides: what the
 * store's loaders and lists tell, and what the operator's own records hold. Faults are set by the
 * name of an operation before the action goes out, and a colleague's edits are played by changing
 * the operator's records directly, which leaves the store with its old picture. The helpers
 * dispatch an action and wait for its loader to finish, after which the records can be compared.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import {
  GROUPS_REFUSED,
  ILoaderName,
  Loader,
  NUMBER_TAKEN,
  RECORD_GONE,
  RequestState,
  updateEmployeeLoader,
} from '@/server/loaders';
import { EAutoAttendantAction, type Member } from '@/server/operations/models';
import { openProduct, watchRequests } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { EProtocol } from '@/texts/enums/dialAlgorithms';
import { appAC, employeesAC, graphAPIAC } from '../actionCreatorIndex';

import { getAniNumbers, getEmployees, getGroupsList, getLoaders, getProductId } from '../selectorIndex';

let app: Awaited<ReturnType<typeof startTestStore>>;
let productId: string;
// The tests change the operator's records in place, so each gets a store of its own, and a product
// has to be open in it before any action makes sense.
beforeEach(async () => {
  app = await startTestStore();
  productId = await openProduct(app);
});

const loader = new Loader(ILoaderName.CreateEmployee);
/**
 * The operator's side, looked up anew at each call. What it returns is the record itself, so a
 * `splice` on it changes what the server will answer.
 */
const product = () => app.operator.account('demo').product(productId);
/**
 * The store's side of the groups, which may lag behind `product().groups`.
 */
const groups = () => getGroupsList(app.getState());

/**
 * A loader that has no entry yet counts as unfinished. The whole entry is returned, so a test can
 * compare the error along with the state.
 */
const ended = async ({ key }: Loader) => {
  const { success, error } = RequestState;
  await app.until((state) => [success, error].includes(getLoaders(state)[key]?.state));
  return getLoaders(app.getState())[key];
};

describe('a new employee', () => {
  // An accepted fee lets `isFeeSettled` pass without reading the employees. Passing false brings
  // that reading about.
  const create = (mobile = '79161234567', isFeeAccepted = true) => {
    app.dispatch(
      employeesAC.createEmployee({
        productId,
        name: 'Новенький',
        mobile,
        roleId: '1',
        extension: '799',
        groups: groups().slice(0, 2),
        isFeeAccepted,
        loader,
      }),
    );
    return ended(loader);
  };
  // A list and not a single record, so that its length shows whether he was created twice.
  const created = () => product().members.filter(({ name }) => name === 'Новенький');
  // Before he exists the wanted id is undefined, and no group matches.
  const joined = () =>
    product().groups.filter(({ members }) => members.some(({ id }) => id === created()[0]?.id));

  it('joins the chosen groups as their last, whoever a colleague has put there and taken out meanwhile', async () => {
    // The move happens only at the operator, while the store still has the old members. With [a,
    // b] and [c] it leaves [b] and [c, a], and the new one must make them [b, n] and [c, a, n].
    // Saving the store's lists would bring the old places back.
    const [first, second] = product().groups;
    const moved = first.members.splice(0, 1);
    second.members.push(...moved);
    const before = [first, second].map(({ members }) => members.map(({ id }) => id));

    expect(await create()).toMatchObject({ state: 'success' });
    expect(joined()).toEqual([first, second]);
    const [{ id }] = created();
    expect([first, second].map(({ members }) => members.map((member) => member.id))).toEqual(
      before.map((ids) => [...ids, id]),
    );
  });

  it('is not created with the number of another one', async () => {
    const owner = getEmployees(app.getState()).find(({ mobile }) => mobile);

    expect(await create(owner?.mobile ?? '')).toMatchObject({
      state: 'error',
      error: [
        {
          errorField: 'unique',
          data: { checkMemberContactsOnUnique: { phone: { members: [{ name: owner?.name }] } } },
        },
      ],
    });
    // The contacts are checked before the creation, so a taken number leaves no record behind.
    expect(created()).toEqual([]);
  });

  it('calls out by the first line, also where the lines are still to be read, and is not created without', async () => {
    const [line] = getAniNumbers(app.getState())[0].data;
    // An empty list in the store makes `findLine` read the lines from the server.
    const forget = () => app.dispatch(graphAPIAC.graphAPISuccess({ aniNumbers: [] }));
    forget();
    // The reading of the lines now fails, and the creation has to end there instead of going on
    // without a line.
    app.operator.faults.set({ on: 'aniNumbers', answer: 500, times: 2 });
    expect(await create()).toMatchObject({ state: 'error' });
    expect(created()).toEqual([]);

    app.operator.faults.clear();
    forget();
    expect(await create()).toMatchObject({ state: 'success' });
    expect(created()).toMatchObject([{ subst_ani_abonent_id: Number(line.abonent_id) }]);
  });

  it('calls out by a line of his own exchange, though another one is chosen before he is created', async () => {
    const [line] = getAniNumbers(app.getState())[0].data;
    // With one employee left there is a free place, so the creation passes although the fee isn't
    // accepted.
    product().members.splice(1);
    // The delay holds up the fee check, which reads the employees. The other exchange is chosen in
    // that time, so `findLine` runs when the store already has another product.
    app.operator.faults.set({ on: 'members', delay: 300 });
    // Not awaited yet, because the exchange has to change while the creation is under way.
    const creation = create('79161234567', false);
    await app.chooseProduct(1);
    // Only once the other exchange's lines are in the store could they be taken by mistake.
    await app.until((state) => getAniNumbers(state).length);
    await creation;
    expect(created()).toMatchObject([{ subst_ani_abonent_id: Number(line.abonent_id) }]);
  });

  it('stays when a group refuses it, and that is told', async () => {
    app.operator.faults.set({ on: 'groupUpdate', result: { status: 5005 } });

    expect(await create()).toEqual({
      state: 'error',
      error: GROUPS_REFUSED,
    });
    // The employee exists although the loader tells an error: the refusal concerns his groups
    // alone.
    expect([created().length, joined().length]).toEqual([1, 0]);
    // Where the store shows him in the group ahead of the answer, the refusal must take him out
    // again.
    const isShown = () => groups()[0].members?.some(({ name }) => name === 'Новенький');
    await app.until(() => !isShown());
  });

  // One operation from each stage after the fee. When `groupUpdate` is the one to fail, the
  // employee already exists, so starting over from the beginning would create a second one.
  it.each(['checkMemberContactsOnUnique', 'memberCreate', 'groupUpdate'])(
    'is created once when the sign-in expires before %s',
    async (operation) => {
      app.operator.faults.set({ on: operation, answer: 401, times: 1 });

      expect(await create()).toMatchObject({ state: 'success' });
      expect([created().length, joined().length]).toEqual([1, 2]);
    },
  );
});

describe('a changed employee', () => {
  // Throws by itself, so that unsuitable sample data isn't mistaken for a failed save.
  const find = (isWanted: (member: Member) => boolean) => {
    const member = getEmployees(app.getState()).find(isWanted);
    if (!member) throw new Error('The sample data lack such an employee');
    return member;
  };
  // The changes are laid over `oldMember`, so the difference between the two records is exactly
  // what the user is taken to have edited.
  const update = (oldMember: Member, changes: Partial<Member>) => {
    app.dispatch(
      employeesAC.updateEmployee({
        member: { ...oldMember, ...changes },
        oldMember,
        loader: updateEmployeeLoader,
      }),
    );
    return ended(updateEmployeeLoader);
  };
  const saved = ({ id }: Member) => product().members.find((member) => member.id === id);

  it.each(['members', 'checkMemberContactsOnUnique', 'memberUpdate'])(
    'is saved although the sign-in expires before %s',
    async (operation) => {
      app.operator.faults.set({ on: operation, answer: 401, times: 1 });
      // The new mobile number matters for the second case: without a new contact `saveIfUnique`
      // goes straight on to the save and the check is not sent.
      const member = find(({ mobile }) => Boolean(mobile));

      expect(await update(member, { department: 'Склад', mobile: '79161112233' })).toMatchObject({
        state: 'success',
      });
      expect(saved(member)?.department).toBe('Склад');
    },
  );

  it('waits for a lost connection instead of being told as failed and saved later', async () => {
    // The save and the version check are both dropped once, after which the store counts as
    // offline.
    for (const on of ['memberUpdate', 'appVersionCheck'])
      app.operator.faults.set({ on, answer: 'dropped', times: 1 });
    const member = find(({ mobile }) => Boolean(mobile));
    // Awaited only after the retry, since the loader isn't to finish while the connection is lost.
    const outcome = update(member, { department: 'Склад' });
    await app.until((state) => !state.app.internet);
    app.dispatch(appAC.networkErrorsRetryStart());

    expect(await outcome).toMatchObject({ state: 'success' });
    expect(saved(member)?.department).toBe('Склад');
  });

  it('is known as saved when the answer gets lost, though a number is stored without its blanks', async () => {
    const { auto_secretary, ...member } = find((one) => one.auto_secretary.rules.length > 1);
    const [rule, ...others] = auto_secretary.rules;
    // Written with blanks and hyphens, so the stored number differs from the typed one in its form
    // only.
    const execute = { action: EAutoAttendantAction.REDIRECT_EXT_NUMBER, param: '+7 916 111-22-33' };
    const rules = [{ ...rule, execute }, ...others];
    // With `acts` the operator carries out the change and still answers 504. Success can then be
    // known only by comparing the stored record with the wanted one.
    app.operator.faults.set({ on: 'memberUpdate', answer: 504, acts: true });

    expect(
      await update({ ...member, auto_secretary }, { auto_secretary: { ...auto_secretary, rules } }),
    ).toMatchObject({ state: 'success' });
  });

  it('changes his groups only where the user has, and only once all else is accepted', async () => {
    const sent = watchRequests(app);
    const member = find(({ groups }) => Boolean(groups?.length));
    expect(await update(member, { department: 'Склад' })).toMatchObject({ state: 'success' });
    app.operator.faults.set({ on: 'memberUpdate', result: { status: 5005 }, times: 1 });

    expect(await update(member, { position: 'Повар', groups: [] })).toEqual({ state: 'error', error: 5005 });
    // Covers both updates so far: the first left the groups alone, and the second was refused
    // before their turn came.
    expect(sent('memberUpdateGroups')).toEqual([]);
    app.operator.faults.set({ on: 'memberUpdateGroups', result: { status: 5005 }, times: 1 });
    expect(await update(member, { position: 'Повар', groups: [] })).toEqual({
      state: 'error',
      error: GROUPS_REFUSED,
    });
    // The position was accepted before the groups were refused, so it stays although the loader
    // told an error.
    expect(saved(member)?.position).toBe('Повар');
    expect(await update(member, { position: 'Повар', groups: [] })).toMatchObject({ state: 'success' });
    expect(product().groups.filter(({ members }) => members.some(({ id }) => id === member.id))).toEqual([]);
  });

  it('is told as gone when a colleague has deleted him, or the number or the rule that was changed', async () => {
    // More than one rule is needed, so that the edited one can vanish while others remain.
    const member = find(({ auto_secretary }) => auto_secretary.rules.length > 1);
    const [rule, ...others] = member.auto_secretary.rules;
    const rules = [{ ...rule, name: 'Ночь' }, ...others];
    const stored = saved(member);
    // Removed at the operator only: the edit still refers to a rule that the server no longer has.
    if (stored) stored.auto_secretary.rules = stored.auto_secretary.rules.filter(({ id }) => id !== rule?.id);

    const gone = { state: 'error', error: RECORD_GONE };
    const auto_secretary = { ...member.auto_secretary, rules };
    expect(await update(member, { auto_secretary })).toEqual(gone);
    const numbers = member.numbers?.map((number) => ({ ...number, wait_time: 45 }));
    // All numbers were edited, so whichever is taken away is one with a change.
    stored?.numbers.pop();
    expect(await update(member, { numbers })).toEqual(gone);
    // Comes last, as the cases above need the employee himself to be there still.
    product().members = [];
    expect(await update(member, { position: 'Повар' })).toEqual(gone);
  });

  it('gets its new SIP number by its account, also beside other numbers', async () => {
    const sent = watchRequests(app);
    const member = find(
      ({ numbers }) =>
        new Set(numbers?.map(({ protocol }) => protocol)).size > 1 &&
        Boolean(numbers?.some(({ protocol }) => protocol === EProtocol.PROTOCOL_SIP)),
    );
    // The SIP account and the phone number change together, which shows whether each is saved in
    // its own way.
    const numbers = member.numbers?.map((number) => ({
      ...number,
      number: number.protocol === EProtocol.PROTOCOL_SIP ? 'novyj@sip.example.ru' : '79169998877',
    }));

    expect(await update(member, { numbers })).toMatchObject({ state: 'success' });
    expect(sent('sipUpdate')).toEqual([expect.stringMatching(/login: "novyj", domain: "sip.example.ru"/)]);
    expect(saved(member)?.numbers.map(({ number }) => number)).toEqual(numbers?.map(({ number }) => number));
  });
});

describe('a group', () => {
  const groupLoader = new Loader(ILoaderName.EditGroup);
  const save = (extension: string) =>
    app.dispatch(
      employeesAC.createGroup({
        productId,
        settings: { name: 'Новая', extension },
        loader: groupLoader,
      }),
    );

  it('shows in the list once it is created', async () => {
    save('588');
    await app.until(() => groups().some(({ name }) => name === 'Новая'));
    expect(await ended(groupLoader)).toMatchObject({ state: 'success' });
  });

  it('is not created with a number in use', async () => {
    save(groups()[0].extension ?? '');

    expect(await ended(groupLoader)).toEqual({ state: 'error', error: NUMBER_TAKEN });
  });

  // In the first row the detail has words of its own in the texts. In the second there is no
  // detail to look up, so the loader ends in error without a reason.
  it.each([
    [
      { status: 5005, details: ['ACD group is a forward target'] },
      'Группа задействована в схеме переадресации',
    ],
    [{ status: 5005, details: [] }, undefined],
  ])('stays when the server refuses to delete it with %j', async (result, error) => {
    app.operator.faults.set({ on: 'groupDelete', result });
    app.dispatch(employeesAC.deleteGroup({ productId, groupId: groups()[0].id, loader: groupLoader }));

    expect(await ended(groupLoader)).toEqual({ state: 'error', error });
  });
});

it('keeps as many rows of the long lists as were there when a deletion has them read again', async () => {
  await app.chooseProduct(1);
  const other = String(getProductId(app.getState()));
  // More than 40 employees are needed for two full pages with something left to move up after the
  // deletion.
  await app.until(() => groups().length && getEmployees(app.getState()).length > 40);
  // The paged lists, which the store keeps apart from the complete ones that `groups` and
  // `getEmployees` give.
  const rows = () => {
    const { membersList, groupsList } = app.getState().graphAPI.data;
    return [membersList.list, groupsList.list];
  };
  // A page holds 20 rows and is added to those before it. The second one fills the employees up to
  // 40, but brings only 5 more groups, 25 in all.
  for (const [page, lengths] of [
    [0, [20, 20]],
    [1, [40, 25]],
  ] as const) {
    app.dispatch(employeesAC.getEmployees({ productId: other, isList: true, page }));
    app.dispatch(employeesAC.getGroups({ productId: other, isList: true, page }));
    await expect.poll(() => rows().map(({ length }) => length)).toEqual(lengths);
  }

  const { membersList, groupsList } = app.getState().graphAPI.data;
  const [member] = membersList.list;
  // The first ones are in use by schemes.
  const groupId = groupsList.list[24].id;
  app.dispatch(employeesAC.deleteEmployee({ member, loader: new Loader(ILoaderName.DeleteEmployee) }));
  app.dispatch(employeesAC.deleteGroup({ productId: other, groupId, loader }));
  await app.until(() => !rows().some((list) => list.some(({ id }) => [member.id, groupId].includes(id))));
  // One employee from beyond the 40 rows moves up into the gap, whereas no further group exists,
  // so 25 becomes 24.
  expect(rows().map(({ length }) => length)).toEqual([40, 24]);
});
