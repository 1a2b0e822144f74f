// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { ToastService } from '@/components/ToastService';
import type { ParamsOf } from '@/navigation/routeParams';
import type { ScreenName } from '@/navigation/routeTable';
import { type CallRecRule, IBlackListNumberType } from '@/server/operations/models';
import { ErrorHandler } from '@/services/ErrorHandler';
import { LocalStore } from '@/services/LocalStore';
import { IVRAC } from '@/store/actionCreatorIndex';
import {
  ERejectRole,
  getEmployees,
  getGroupsList,
  getProductId,
  getSchemas,
  roleGroupList,
} from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { startTestStore } from '@/testing/startTestStore';
import { press } from '@/testing/user';
import { EAlgorithmBanner, EServiceBanner } from '@/texts/enums/offers';
import { IAddNumberToBlackListAction } from '@/texts/enums/screenModes';
import type { Account } from '../../operator/account';
import { connect } from '../../operator/data/services';
import type { Group, IvrNode, ProductState } from '../../operator/model';
import { AutoAttendantRule } from './AutoAttendant/AutoAttendantRule';
import { AddNumberToBlackList } from './BlackList/AddNumberToBlackList';
import { AutoRecall } from './Calls/AutoRecall';
import { AddEmployee } from './Employees/AddEmployee';
import { EditableEmployeeList } from './Employees/EditableEmployeeList';
import { InnerEmployeeList } from './Employees/InnerEmployeeList';
import { AddEmployeesToGroup } from './Groups/AddEmployeesToGroup';
import { EditGroup } from './Groups/EditGroup';
import { GroupsAndEmployeesList } from './GroupsAndEmployeesList/GroupsAndEmployeesList';
import { NotificationSettings } from './NotificationSettings/NotificationSettings';
import { AlgorithmSubscribe } from './Offers/AlgorithmSubscribe';
import { CallTranscriptionUpSale } from './Offers/CallTranscriptionUpSale';
import { ExtensionSubscribe } from './Offers/ExtensionSubscribe';
import { MyCards } from './Payments/MyCards';
import { CallRecordEmployee } from './RecordingRules/CallRecordEmployee';
import { CallRecordSettings } from './RecordingRules/CallRecordSettings';
import { IVRSchemeEdit } from './Schemes/IVRSchemeEdit';
import { EditEmployeeTelephony } from './Telephony/EditEmployeeTelephony';
import { VoiceMailSettings } from './VoiceMail/VoiceMailSettings';

/**
 * Runs each form of the table below against a simulated operator while a colleague changes the
 * same stored data, and checks that both changes survive. An entry says how to open a form, what
 * its user edits, what the colleague does in between, and how the user's edit alone alters the
 * exchange. `saveBeside` plays an entry: it opens the form on the old data, builds the wanted
 * result on a clone, applies the colleague's change to the live data, then saves and compares. The
 * second suite repeats this with the answers to mutations turned into failures. Entries whose edit
 * uses `view` depend on their opener having set it.
 */
type App = Awaited<ReturnType<typeof startTestStore>>;

/** What belongs to the account and not to one of its exchanges. */
type Own = Pick<Account, 'card' | 'pushTokens'>;
/**
 * Works by mutating its arguments in place; a returned value is ignored. `meanwhile` runs twice,
 * once on a clone and once on the live data, so it must give the same result both times and must
 * not depend on a counter or on the clock.
 */
type Change = (product: ProductState, own: Own) => void;

/** A form that changes something stored, and two people who use it at the same time. */
interface Form {
  /**
   * Fills `$name` in the titles of both suites.
   */
  name: string;
  /**
   * Falls back to 'demo' in `saveBeside`, as `place` falls back to 0.
   */
  login?: string;
  /** Which of the account's exchanges. */
  place?: number;
  /** What only the web cabinet makes: the exchange as it is found. */
  found?: Change;
  /** Opens the form and waits until it can be filled in. */
  open: (app: App) => Promise<unknown>;
  /** What its user changes, up to the press that saves. */
  edit: () => unknown;
  /** What a colleague changes meanwhile, from another phone or from the web cabinet. */
  meanwhile: Change;
  /** What the user's own change makes of the exchange, written as `meanwhile` is. */
  expected: Change;
}

/**
 * Replaces the whole text in a single change event, without focus or blur. A form that saves on
 * blur needs that event fired separately.
 */
const fill = (field: string, value: string) =>
  fireEvent.change(screen.getByRole('textbox', { name: field }), { target: { value } });

/** The screen that is open. */
let view: ReturnType<typeof renderScreen>;

/** Opens what a row is chosen from, and hands the choice back as its screen does. */
const choose = <Name extends ScreenName>(row: RegExp, handBack: (params: ParamsOf<Name>) => void) => {
  // The press has to navigate. The newest entry is taken off `view.navigated`, so a second choice
  // in the same edit gets its own parameters; with no entry the destructuring throws.
  press(row);
  const { params } = view.navigated.pop() as { params?: unknown };
  // The callback sets state in the mounted screen from outside any event, so `act` applies the
  // update before the next press looks at the document.
  act(() => handBack(params as ParamsOf<Name>));
};

const openEmployee =
  (place: number): Form['open'] =>
  async ({ store, getState }) => {
    // Read from the app's store when the form opens, which is before the colleague's change. The
    // form therefore works on an outdated employee, as the test needs.
    const member = getEmployees(getState())[place];
    view = renderScreen(AddEmployee, { store, params: { isCreate: false, member } });
  };

/** Opens one of an employee's rules, or a new one. */
const openRule =
  (place: number, name?: string): Form['open'] =>
  async ({ store, getState }) => {
    const member = getEmployees(getState())[place];
    // Without a name nothing is found and `rule` stays undefined, which opens the form for a new
    // rule.
    const rule = member.auto_secretary.rules.find((one) => one.name === name);
    view = renderScreen(AutoAttendantRule, { store, params: { member, rule, isAllowDeleted: true } });
  };

/**
 * Schemes are not among what `saveBeside` waits for, so they are requested here first. An empty
 * list counts as not loaded, because its length is 0. `view` is not set, so edits of a scheme
 * can't use `choose`.
 */
const openScheme: Form['open'] = async ({ store, getState, dispatch, until }) => {
  dispatch(IVRAC.getFwdSchemas(getProductId(getState()) ?? ''));
  await until((state) => getSchemas(state)?.length);
  const [item] = getSchemas(getState()) ?? [];
  renderScreen(IVRSchemeEdit, { store, params: { item } });
  await screen.findByRole('textbox', { name: 'Название схемы' });
};
const renameScheme = () => {
  fill('Название схемы', 'Ночная');
  press('Сохранить');
};
/**
 * One time has seconds and the other has none. The comparison at the end is exact, so a form that
 * rewrote a schedule in a single format would fail. The object is shared between entries: spread
 * it for a variant instead of changing it.
 */
const mornings = { day: 'ALL', exact_day: null, from: '07:30', to: '08:59:59' };
/**
 * A leaf of a scheme: only blocks carry a schedule and items.
 */
const step = (action: string, attributes: IvrNode['attributes']): IvrNode => ({
  type: 'ACTION',
  action,
  schedule: null,
  attributes,
  items: null,
});
/**
 * A container for steps. Its schedule may be null, or may have an empty list of rules; entries
 * below use both and expect them back unchanged.
 */
const block = (schedule: IvrNode['schedule'], items: IvrNode[]): IvrNode => ({
  type: 'PROCEDURE',
  action: null,
  schedule,
  attributes: null,
  items,
});
/** A sheet stays in the document for a moment after it has closed. */
const pressLast = (name: string | RegExp) =>
  fireEvent.click(screen.getAllByRole('button', { name }).at(-1) as HTMLElement);

/**
 * Sets `view`, because choosing exceptions goes through `choose`, which reads it.
 */
const openRecording: Form['open'] = async ({ store }) => {
  view = renderScreen(CallRecordSettings, { store });
  await screen.findByText('Режим записи');
};

/** No check of an address knows these. */
const twoAddresses = 'records@example.ru, archive@example.ru';
/**
 * Waits in real time. Being inside `act`, state updates that arrive during the wait are applied as
 * well.
 */
const pass = (milliseconds: number) => act(() => new Promise((resolve) => setTimeout(resolve, milliseconds)));

/** Whoever isn't in the group yet takes its calls, too: the first or the last of them by name. */
const join = (at: 0 | -1, { members }: ProductState, group: Group) => {
  // `filter` makes a new array, so the sort leaves the order of the exchange's own members alone.
  // That order is compared at the end. Names are compared by code unit, not by the rules of a
  // language.
  const others = members
    .filter(({ id }) => !group.members.some((member) => member.id === id))
    .sort((one, other) => (one.name < other.name ? -1 : 1));
  group.members.push({ id: others.at(at)?.id ?? '', priority: 1, active: true });
};

/**
 * Spread into two entries, so that the same edit is tried on an ordinary group and on one with
 * unusual settings.
 */
const settingsOfGroup = {
  open: async (app: App) => {
    const [group] = getGroupsList(app.getState());
    renderScreen(EditGroup, { store: app.store, params: { group, onEditGroupSuccess: () => {} } });
    await screen.findByRole('textbox', { name: 'Название' });
  },
  edit: () => {
    fill('Название', 'Ночная смена');
    press('Сохранить');
  },
  // The redirect is flipped, not set to a fixed value, so it is sure to differ from what the form
  // has loaded. A form that sent all its fields back would undo it.
  meanwhile: ({ groups: [group] }: ProductState) => {
    group.auto_redirect = group.auto_redirect === 'yes' ? 'no' : 'yes';
    group.extension = '598';
  },
  expected: ({ groups: [group] }: ProductState) => {
    group.name = 'Ночная смена';
  },
};

/** A group gets an option. Beside it are confirmed those that its other settings need. */
const optionOfGroup = (
  name: string,
  at: number,
  open: Form['open'],
  settings: Partial<Group>,
  codes: string[],
): Form => ({
  name,
  open,
  // The button can be there while it is still disabled, and a press would then do nothing. The
  // check passes when `aria-disabled` is missing, too, and is repeated while the button isn't
  // found yet.
  edit: async () => {
    await waitFor(() =>
      expect(screen.getByRole('button', { name: 'Подключить' }).getAttribute('aria-disabled')).not.toBe(
        'true',
      ),
    );
    press('Подключить');
  },
  meanwhile: ({ groups }) => {
    // None of these fields belongs to the purchase, so they must outlive it.
    Object.assign(groups[at], { name: 'Отдел продаж', extension: '598', melody_id: '2' });
  },
  expected: ({ groups, services }) => {
    // `settings` touches the one group, whereas `connect` records the codes among the services of
    // the whole exchange. Both are compared, so a code too many or too few fails the test.
    Object.assign(groups[at], settings);
    connect(services, codes);
  },
});

const openMembers = async (app: App) => {
  const [group] = getGroupsList(app.getState());
  renderScreen(InnerEmployeeList, { store: app.store, params: { group } });
  await screen.findByText(group.members?.[0].name ?? '');
};
/**
 * Sets `view`, because the edits of priorities end by unmounting the screen.
 */
const openPriorities =
  (at = 0) =>
  async (app: App) => {
    const group = getGroupsList(app.getState())[at];
    view = renderScreen(EditableEmployeeList, { store: app.store, params: { group } });
    await screen.findByText(group.members?.[0].name ?? '');
  };
/**
 * Uses the keyboard of the drag handle, as jsdom has no layout to drag over. One key press moves
 * the member at `at` one place down.
 */
const moveDown = (at: number) =>
  fireEvent.keyDown(screen.getAllByRole('slider', { name: /Переместить/ })[at], { key: 'ArrowDown' });

/**
 * Sets `view` for the entry that saves by leaving the screen.
 */
const openCard: Form['open'] = async ({ store }) => {
  view = renderScreen(MyCards, { store });
  await screen.findByRole('switch');
};

/**
 * Spread wherever it is stored, so that changing one entry of `pushTokens` can't reach the next
 * test through a shared object.
 */
const allPushes = {
  notifications: 'yes',
  notifications_account_status_change: 'yes',
  notifications_missed_calls: 'yes',
  notifications_payments: 'yes',
  notifications_limit_balance: 'yes',
  notifications_limit_balance_threshold: 500,
  notifications_limit_balance_threshold_calc: 150,
};

const forms: readonly Form[] = [
  { name: 'settings of a group', ...settingsOfGroup },
  {
    name: 'settings of a group that this form can’t choose, with a call back from a line that is gone',
    // The user only renames the group, so these values have to come through the save untouched,
    // even though the form has no choice that matches them. The extension is the exception: the
    // colleague sets it afterwards.
    found: ({ groups: [group], services }) => {
      Object.assign(group, {
        dial_alg_users: 'by_timetable',
        dial_alg_group: 'same_employee',
        extension: null,
      });
      Object.assign(group, { auto_dial: true, auto_dial_abonent_id: '1' });
      connect(services, ['GROUP_AUTO_CALLBACK']);
    },
    ...settingsOfGroup,
  },
  optionOfGroup(
    'a group for which a call back is bought',
    0,
    async ({ store }) => {
      renderScreen(AutoRecall, { store, params: { internalNumber: '' } });
    },
    { auto_dial: true, auto_dial_abonent_id: '101701' },
    ['GROUP_AUTO_CALLBACK', 'ALG_SERIAL_PRIOR', 'ALG_M_MAIN'],
  ),
  optionOfGroup(
    'a group for which the banner sells a call back',
    3,
    async ({ store }) => {
      // The parameters name no group, yet the option is expected on the one at index 3.
      renderScreen(ExtensionSubscribe, { store, params: { requestType: EServiceBanner.autocallback } });
    },
    { auto_dial: true, auto_dial_abonent_id: '101701' },
    ['GROUP_AUTO_CALLBACK', 'ALG_M_CARD'],
  ),
  optionOfGroup(
    'a group for which an algorithm is bought',
    3,
    async ({ store }) => {
      renderScreen(AlgorithmSubscribe, { store, params: { algorithmType: EAlgorithmBanner.talk_time } });
    },
    { dial_alg_group: 'talk_time' },
    ['ALG_TALK_TIME', 'ALG_M_CARD'],
  ),
  {
    name: 'who leaves a group',
    open: openMembers,
    edit: () => {
      fireEvent.click(screen.getAllByRole('button')[3]);
      press('Удалить из группы');
    },
    // The newcomer is appended and the first member is then removed. With A, B, C and a newcomer D
    // the result is B, C, D; saving the list the form had loaded would lose D.
    meanwhile: (product) => join(0, product, product.groups[0]),
    expected: ({ groups: [group] }) => {
      group.members.shift();
    },
  },
  {
    name: 'who rests in a group',
    open: openMembers,
    edit: () => {
      fireEvent.click(screen.getAllByRole('button')[3]);
      press('Деактивировать');
    },
    // Members have to be found by id, not by position. A, B, C become C, B, A, with C active; the
    // user rested A, who is now at index 2. A save by position would rest C instead.
    meanwhile: ({ groups: [group] }) => {
      group.members.reverse();
      group.members[0].active = true;
    },
    expected: ({ groups: [group] }) => {
      group.members[2].active = false;
    },
  },
  {
    name: 'who joins a group',
    open: async (app) => {
      const [{ id: groupId }] = getGroupsList(app.getState());
      renderScreen(AddEmployeesToGroup, { store: app.store, params: { groupId } });
      // The list may take longer than the default wait of one second, hence the longer timeout.
      await screen.findAllByRole('checkbox', undefined, { timeout: 5000 });
    },
    edit: () => {
      fireEvent.click(screen.getAllByRole('checkbox')[0]);
      press('Применить');
    },
    meanwhile: ({ groups: [group] }) => {
      group.members.reverse();
    },
    // Ticking the first checkbox has to mean the first non-member by name, as `join` picks. The
    // reversed order of the others stays, and the newcomer goes to the end.
    expected: (product) => join(0, product, product.groups[0]),
  },
  {
    name: 'priorities of a group',
    login: 'groups',
    open: openPriorities(1),
    // No button saves here: leaving the screen has to store the new order.
    edit: () => {
      moveDown(1);
      view.unmount();
    },
    meanwhile: (product) => join(0, product, product.groups[1]),
    expected: ({ groups: [, group] }) => {
      group.members[1].priority = 2;
    },
  },
  {
    name: 'priorities that were only looked at',
    open: openPriorities(),
    // Without the wait this entry would prove nothing. As no change is expected, the data already
    // equals the wanted result, and the poll would pass before a needless save could arrive.
    edit: async () => {
      view.unmount();
      await pass(1500);
    },
    meanwhile: (product) => {
      product.groups[0].members.reverse();
      join(0, product, product.groups[0]);
    },
    expected: () => {},
  },
  {
    name: 'a group whose members are dragged',
    open: async (app) => {
      await LocalStore.storeData('ONBOARDING_CREATE_GROUP_BEFORE_SHOWN', 'true');
      renderScreen(GroupsAndEmployeesList, { store: app.store, params: undefined });
      fireEvent.click(await screen.findByRole('button', { name: /Продажи/ }));
    },
    // Neither a button nor leaving follows, so the move has to be stored by itself while the poll
    // waits.
    edit: () => moveDown(0),
    meanwhile: (product) => join(0, product, product.groups[0]),
    // The inner `splice` runs first. A, B, C, D becomes B, C, D with A taken out, and A is then
    // put in at index 1, giving B, A, C, D. The newcomer at the end keeps its place.
    expected: ({ groups: [{ members }] }) => {
      members.splice(1, 0, ...members.splice(0, 1));
    },
  },
  {
    name: 'an employee',
    open: openEmployee(0),
    edit: () => {
      fill('Должность', 'Директор');
      press('Готово');
    },
    // Touches the employee's own fields, the rules and a group's membership. Saving the position
    // alone must not send any of them back from the loaded copy.
    meanwhile: ({ members: [member], groups: [, , group] }) => {
      member.name = 'Анна Петрова';
      member.extension = '877';
      member.auto_secretary.rules = member.auto_secretary.rules.slice(1);
      group.members = [{ id: member.id, priority: 2, active: false }];
    },
    expected: ({ members: [member] }) => {
      member.position = 'Директор';
    },
  },
  {
    name: "an employee's groups",
    open: openEmployee(1),
    edit: () => {
      // `getGroup` takes the group and returns the function that makes the choice, hence the
      // second pair of brackets.
      choose<'GroupChange'>(/^Группа/, ({ getGroup }) => {
        const [, group] = getGroupsList(view.store.getState());
        getGroup(group)();
      });
      press('Готово');
    },
    meanwhile: ({ members: [, member], groups: [first, , third] }) => {
      first.members = first.members.filter(({ id }) => id !== member.id);
      third.members.push({ id: member.id, priority: 2, active: false });
    },
    expected: ({ members: [, member], groups: [, group] }) => {
      // The choice is a toggle, so the expected change follows what is stored: a member is taken
      // out and anybody else is appended. The colleague's moves in the first and third groups have
      // to stay.
      const isIn = group.members.some(({ id }) => id === member.id);
      group.members = isIn
        ? group.members.filter(({ id }) => id !== member.id)
        : [...group.members, { id: member.id, priority: 1, active: true }];
    },
  },
  {
    name: 'the access of an employee whom only the web cabinet could make',
    // Two employees share a mobile number, and the second has values that a form could reject or
    // tidy up. Changing only the role has to go through and leave them as they are.
    found: ({ members: [first, member] }) => {
      Object.assign(first, { mobile: '375291234567' });
      Object.assign(member, { mobile: '375291234567', extension: '', email: 'пётр@почта', department: null });
      member.auto_secretary = { status: 'NOT_SET', rules: [] };
    },
    open: openEmployee(1),
    edit: () => {
      // The first role of the first group has to be the one that `expected` stores.
      choose<'RoleChange'>(/^Роль/, ({ getRole }) => getRole(roleGroupList[0].list[0]));
      press('Готово');
    },
    meanwhile: ({ members: [, member] }) => {
      member.mobile = '4915112345678';
    },
    expected: ({ members: [, member] }) => {
      member.role_id = ERejectRole.reject;
    },
  },
  {
    name: "an employee's numbers",
    open: async ({ store, getState }) => {
      const member = getEmployees(getState())[1];
      view = renderScreen(EditEmployeeTelephony, { store, params: { member } });
    },
    edit: () => {
      // The number is found by identity, so `number` must be an element of `member.numbers`
      // itself. The whole list is handed back, although just one waiting time differs.
      choose<'MeansReceivingCalls'>(/^user.*sip.example.ru/, ({ member, number, onEditChanges }) =>
        onEditChanges(
          (member.numbers ?? []).map((each) => (each === number ? { ...each, wait_time: 45 } : each)),
        ),
      );
      press('Готово');
    },
    // The colleague switches off the second number and adds one to the list. The user's list knows
    // neither, so storing it as a whole would bring back the old state and drop the new number.
    meanwhile: ({ members: [, member] }) => {
      const [, second, third] = member.numbers;
      second.is_active = false;
      member.dial_algorithm = 'ALL_NUMBERS_SERIAL';
      member.numbers.push({ ...third, id: '987', number: '79031112233', order: 3 });
    },
    expected: ({ members: [, member] }) => {
      member.numbers[0].wait_time = 45;
    },
  },
  {
    name: "an employee's rule that only the web cabinet can make",
    // Prepares the rule at index 1, which is the one opened by its name. Only its switch is
    // pressed, so the waiting time, the recipients and the schedule with an empty list of items
    // must stay exact.
    found: ({ members: [{ auto_secretary }] }) => {
      Object.assign(auto_secretary.rules[1], {
        wait_time: 150,
        voice_message_id: '99',
        notifications: [
          { action: 'SEND_EMAIL', param: 'дежурный@склад' },
          { action: 'SEND_SMS_EXT_NUMBER', param: '8613800138000' },
        ],
        schedule: { id: '7', from: '2026-12-25 00:00:00', until: null, items: [] },
      });
    },
    open: openRule(0, 'Правило 2'),
    edit: () => {
      press('Включено', 'switch');
      press('Сохранить');
    },
    meanwhile: ({ members: [{ auto_secretary }] }) => {
      auto_secretary.rules[1].execute.param = '79001112233';
      auto_secretary.rules[2].active = true;
    },
    expected: ({ members: [{ auto_secretary }] }) => {
      auto_secretary.rules[1].active = true;
    },
  },
  {
    name: "whom an employee's rule tells, and until when it applies",
    open: openRule(0, 'Правило 1'),
    edit: () => {
      choose<'TimetableTune'>(/^Все дни/, ({ schedule, addSchedule }) =>
        addSchedule({ ...schedule, until: '2030-01-31 23:59:59' }),
      );
      choose<'AttendantRulesNotifications'>(/^Уведомить/, ({ setSms }) => setSms('79001112233'));
      press('Сохранить');
    },
    // Both people work inside the same notifications and the same schedule. The colleague changes
    // the second recipient and the start of an item, the user the first recipient and the end
    // date, so replacing either object whole would lose something.
    meanwhile: ({ members: [{ auto_secretary }] }) => {
      const [{ notifications, schedule }] = auto_secretary.rules;
      notifications[1].param = 'duty@example.ru';
      Object.assign(schedule?.items[0] ?? {}, { valid_from_time: '08:00:00' });
    },
    expected: ({ members: [{ auto_secretary }] }) => {
      const [{ notifications, schedule }] = auto_secretary.rules;
      notifications[0].param = '79001112233';
      Object.assign(schedule ?? {}, { until: '2030-01-31 23:59:59' });
    },
  },
  {
    name: "an employee's rule that is deleted",
    open: openRule(0, 'Правило 4'),
    edit: () => press('Удалить правило'),
    meanwhile: ({ members: [{ auto_secretary }] }) => {
      auto_secretary.rules[4].name = 'Отпуск';
      auto_secretary.rules[4].active = true;
    },
    // The colleague's renamed rule was at index 4 and moves to 3 once the deleted one is gone.
    expected: ({ members: [{ auto_secretary }] }) => {
      auto_secretary.rules.splice(3, 1);
    },
  },
  {
    name: 'a new rule of an employee',
    open: openRule(5),
    edit: () => press('Добавить'),
    meanwhile: ({ members }) => {
      Object.assign(members[5].auto_secretary.rules[0], { wait_time: 5, voice_message_id: null });
    },
    expected: (product) => {
      const { rules } = product.members[5].auto_secretary;
      // Rule, schedule and schedule item take their ids in this order. With `nextId` at 100 they
      // are '101', '102' and '103', and the counter ends at 103. It is compared too, so a rule
      // created twice, for instance by repeating a request whose answer was lost, fails the test.
      const [id, scheduleId, itemId] = [1, 2, 3].map((more) => String(product.nextId + more));
      product.nextId += 3;
      const allDay = { valid_date: null, valid_from_time: '00:00:00', valid_until_time: '23:59:59' };
      rules.push({
        id,
        active: false,
        wait_time: 0,
        name: 'Правило 2',
        call_internal: true,
        call_incoming: true,
        voice_message_id: null,
        execute: { action: 'END_CALL', param: null, wait_time: null },
        notifications: [],
        schedule: {
          id: scheduleId,
          from: null,
          until: null,
          items: [{ id: itemId, day_type: 'ALL_DAYS', ...allDay }],
        },
      });
    },
  },
  {
    name: 'the name of a scheme',
    open: openScheme,
    edit: renameScheme,
    // Only the name is edited, so sending the loaded tree along with it would restore the deleted
    // forward and the old schedule.
    meanwhile: ({ schemes: [{ ivr }] }) => {
      // A forward is deleted, and the last block works on Sundays alone.
      ivr[0].items?.splice(1, 1);
      ivr[1].schedule = { from: null, to: null, rules: [{ ...mornings, day: 'SUN' }] };
    },
    expected: ({ schemes: [scheme] }) => {
      scheme.name = 'Ночная';
    },
  },
  {
    name: 'the steps of a scheme',
    open: openScheme,
    edit: () => {
      fireEvent.click(screen.getAllByRole('button', { name: /^Голосовая почта/ })[1]);
      press('Удалить: Голосовая почта');
      press('Сохранить');
    },
    // The item is removed before the new block goes in front; afterwards index 0 would be that
    // empty block. The new block also shifts the others by one, so a deletion by the old index
    // would hit the wrong one.
    meanwhile: ({ schemes: [scheme] }) => {
      scheme.name = 'Главная';
      scheme.ivr[0].items?.pop();
      scheme.ivr.unshift(block({ from: null, to: null, rules: [mornings] }, []));
    },
    expected: ({ schemes: [{ ivr }] }) => {
      // Counted from the end, because the colleague's block has moved the others.
      ivr.at(-1)?.items?.pop();
    },
  },
  {
    name: 'the name of a scheme that only the web cabinet can make',
    found: ({ schemes: [scheme] }) => {
      const colleague = { target: 'member', fwd_target_id: 7, mbr_strategy: 'OTHER', timeout: 20 };
      const greeting = { play_trigger: 'ONCE', type: 'STORAGE', voice_id: 1 };
      scheme.ivr = [
        block({ from: '2030-01-01 00:00:00', to: null, rules: [mornings] }, [step('dial', colleague)]),
        block({ from: null, to: null, rules: [] }, [step('play', greeting), step('voice_mail', null)]),
      ];
    },
    open: openScheme,
    edit: renameScheme,
    meanwhile: ({ schemes: [{ ivr }] }) => {
      ivr.push(block(null, [step('voice_mail', { email: 'night@example.ru' })]));
    },
    expected: ({ schemes: [scheme] }) => {
      scheme.name = 'Ночная';
    },
  },
  {
    name: 'where recordings are kept',
    login: 'recording',
    place: 1,
    found: ({ recording }) => {
      recording.settings.rec_mail = twoAddresses;
    },
    open: openRecording,
    edit: () => {
      press(/^Способ хранения/);
      pressLast(/^Не хранить в облаке/);
      pressLast('Готово');
      press('Сохранить');
    },
    // Includes fields close to the edited one, in `settings` itself. Of these settings only the
    // destination may be written.
    meanwhile: ({ recording }) => {
      recording.mode = 'all';
      recording.tariff = 'all';
      recording.settings.delete_noize = true;
      recording.all.exclude_members.pop();
    },
    expected: ({ recording }) => {
      recording.settings.rec_dest = 'email';
    },
  },
  {
    name: 'who is not recorded',
    login: 'recording',
    open: openRecording,
    edit: () => {
      // The list handed back has the new exception in front, but it is stored last. Say 7 and 8
      // were excluded: the user hands back 1, 7, 8, the colleague has removed 7, and 8, 1 is
      // wanted. What counts is the difference, not the list.
      choose<'CallRecordExceptions'>(/^Исключения/, ({ selectedList = [], setExceptions }) =>
        setExceptions([getEmployees(view.store.getState())[0], ...selectedList]),
      );
      press('Сохранить');
    },
    meanwhile: ({ recording }) => {
      recording.settings.rec_quality = 'high';
      recording.all.outgoing = false;
      recording.all.exclude_members.shift();
    },
    expected: ({ recording, members: [member] }) => {
      // Employees have text ids, while the exceptions hold numbers.
      recording.all.exclude_members.push({ id: Number(member.id) });
    },
  },
  {
    name: 'a recording rule',
    login: 'recording',
    place: 1,
    found: ({ recording }) => {
      Object.assign(recording.rules[0], { email: twoAddresses, member_number_id: 1 });
    },
    open: async (app) => {
      // Taken from the operator's data, not from the app's store, so the id has to be that of the
      // exchange at `place`. The copy below keeps the colleague's later change of the live rule
      // out of the form.
      const [rule] = app.operator.account('recording').product('423000002').recording.rules;
      renderScreen(CallRecordEmployee, { store: app.store, params: { rule: { ...rule } as CallRecRule } });
    },
    edit: () => {
      fill('Комментарий', 'Директор');
      press('Сохранить');
    },
    meanwhile: ({ recording: { rules } }) => {
      rules[0].active = false;
      rules[0].incoming = false;
    },
    expected: ({ recording: { rules } }) => {
      rules[0].desc = 'Директор';
    },
  },
  {
    name: 'a number of the black list',
    login: 'calls',
    open: async ({ store, operator, getState }) => {
      const product = operator.account('calls').product(getProductId(getState()) ?? '');
      const [{ number_id, number, comment }] = product.black.list_numbers;
      const blackListNumberType = IBlackListNumberType.tel;
      // These are plain values copied at opening, so the form goes on holding the old comment
      // after the colleague has written a new one.
      const params = { action: IAddNumberToBlackListAction.update, blackListNumberType, number, comment };
      renderScreen(AddNumberToBlackList, { store, params: { ...params, numberId: number_id } });
    },
    edit: () => {
      fireEvent.change(screen.getAllByRole('textbox')[0], { target: { value: '79035550011' } });
      press('Сохранить изменения');
    },
    meanwhile: ({ black: { list_numbers } }) => {
      list_numbers[0].comment = 'Звонит по ночам';
    },
    expected: ({ black: { list_numbers } }) => {
      list_numbers[0].number = '79035550011';
    },
  },
  {
    name: 'the voice-mail box',
    found: ({ voiceMail }) => {
      voiceMail.email = twoAddresses;
    },
    open: async (app) => {
      renderScreen(VoiceMailSettings, { store: app.store });
      await screen.findByRole('textbox');
    },
    edit: () => {
      press(/расшифровку/, 'switch');
      press('Сохранить');
    },
    // The address is replaced while the form still shows the former pair. Saving the switch must
    // neither stumble over that pair nor write it back.
    meanwhile: ({ voiceMail }) => {
      voiceMail.message_duration = 20;
      voiceMail.email = 'new@example.ru';
    },
    expected: ({ voiceMail }) => {
      voiceMail.attach_transcript = true;
    },
  },
  {
    name: 'the speech services',
    login: 'calls',
    place: 1,
    open: async (app) => {
      renderScreen(CallTranscriptionUpSale, { store: app.store });
      await screen.findByRole('button', { name: 'Подключить' });
    },
    edit: () => press('Подключить'),
    meanwhile: ({ speech }) => {
      speech.SPEECH_ANLT_PAY2 = true;
      speech.limit_minutes = 30;
    },
    expected: ({ speech }) => {
      speech.SPEECH_ANLT_PAY1 = true;
      speech.SPEECH_ANLT_TEXTS = true;
    },
  },
  {
    name: 'a sum of the automatic payment',
    open: openCard,
    edit: () => {
      fill('Сумма пополнения', '1500');
      press('Сохранить изменения');
    },
    // Switches the payment off while the user edits its sum, so the save has to settle `active` as
    // well as the sum. The threshold remains the colleague's.
    meanwhile: (_, { card }) => {
      Object.assign(card ?? {}, { critBal: 700, active: false });
    },
    expected: (_, { card }) => {
      // "Изменения сохранены" would be a lie with the payment off.
      Object.assign(card ?? {}, { autoPay: 1500, active: true });
    },
  },
  {
    name: 'the switch of the automatic payment',
    open: openCard,
    // The switch alone stores nothing that this entry waits for until the screen is left.
    edit: () => {
      press('Настроить автоплатеж', 'switch');
      view.leave();
    },
    meanwhile: (_, { card }) => {
      Object.assign(card ?? {}, { critBal: 700, autoPay: 900 });
    },
    expected: (_, { card }) => {
      Object.assign(card ?? {}, { active: false });
    },
  },
  {
    name: 'the notifications of a device',
    found: (_, { pushTokens }) => {
      pushTokens.set('', { ...allPushes });
    },
    open: async ({ store }) => {
      renderScreen(NotificationSettings, { store });
      await screen.findByRole('textbox');
    },
    edit: () => {
      fill('Критический остаток', '900');
      // This field has no save button; losing the focus is what stores it.
      fireEvent.blur(screen.getByRole('textbox'));
    },
    // Puts a new object in the map. The user's threshold is then expected on top of it: 900 in
    // place of 500, with payments still 'no'.
    meanwhile: (_, { pushTokens }) => {
      pushTokens.set('', { ...allPushes, notifications_payments: 'no' });
    },
    expected: (_, { pushTokens }) => {
      Object.assign(pushTokens.get('') ?? {}, { notifications_limit_balance_threshold: 900 });
    },
  },
];

/** Opens the form and saves it, while a colleague works on the same. */
async function saveBeside(
  { login = 'demo', place = 0, found, open, edit, meanwhile, expected }: Form,
  app: App,
) {
  const account = app.operator.account(login);
  const product = account.product(account.profile.products[place].id);
  // Returns the live objects, so each poll sees the current state. Of the account only the card
  // and the push tokens are compared, along with the whole exchange.
  const get = () => ({ product, own: { card: account.card, pushTokens: account.pushTokens } });
  // Has to come before signing in, so that the app loads the prepared data and not the data before
  // it.
  found?.(product, account);
  await app.signIn(login);
  await app.chooseProduct(place);
  // The openers read groups and employees from the store without waiting. A length of 0 keeps this
  // waiting, so an exchange without either can't be used here.
  await app.until((state) => getGroupsList(state).length && getEmployees(state).length);

  await open(app);
  // Cloned after opening, so anything that opening itself stores is part of the starting point.
  // The clone keeps the map of push tokens and shares nothing with the live data.
  const wanted = structuredClone(get());
  // The colleague comes first, so `expected` finds the lists already changed and its indexes must
  // allow for that.
  for (const change of [meanwhile, expected]) change(wanted.product, wanted.own);
  // Must stay between opening and editing. Earlier, the form would load the colleague's change and
  // there would be no conflict; later, the colleague would overwrite the user.
  meanwhile(product, account);
  await edit();
  // Saving goes on after the press, so the state is polled for up to ten seconds. The poll ends at
  // the first match and doesn't notice a write that comes later.
  await expect.poll(get, { timeout: 10_000 }).toEqual(wanted);
}

it.each(forms)('keeps what a colleague has changed meanwhile: $name', async (form) => {
  await saveBeside(form, await startTestStore());
});

it.each(forms)('tells no failure of what is saved, though the answer got lost: $name', async (form) => {
  const app = await startTestStore();
  const failures = [vi.spyOn(ToastService.getInstance(), 'showError'), vi.spyOn(ErrorHandler, 'alert')];
  // Bound before the spy replaces the method; otherwise the mock would call itself without end.
  const handle = app.operator.handle.bind(app.operator);
  vi.spyOn(app.operator, 'handle').mockImplementation(async (request) => {
    // The real handler runs first, so the change is stored before its answer is turned into a 504.
    // Requests without the word `mutation` in their body get their answer as it is, and the app
    // can check what was stored.
    const answer = await handle(request);
    return /\bmutation\b/.test(Buffer.from(request.body).toString()) ? { ...answer, status: 504 } : answer;
  });
  // Also proves that the change was stored exactly once and beside the colleague's, since the
  // comparison is the same as in the first suite.
  await saveBeside(form, app);
  // A failure would be told by now.
  await pass(300);
  for (const failure of failures) expect(failure).not.toHaveBeenCalled();
});
