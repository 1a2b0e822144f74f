// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import dayjs from 'dayjs';
import { expect, it } from 'vitest';
import type { NavigationOperation } from '@/navigation/nextState';
import type { ParamsOf } from '@/navigation/routeParams';
import type { ScreenName } from '@/navigation/routeTable';
import { type CallRecRule, IBlackListNumberType, type Member } from '@/server/operations/models';
import { employeesAC, IVRAC } from '@/store/actionCreatorIndex';
import { getGroupsList, getIncomingLines, getSchemas, getSingleEmployee } from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { startTestStore } from '@/testing/startTestStore';
import { algorithmArray, deviceList } from '@/texts/enums/dialOptions';
import { InitialConfigurationSteps } from '@/texts/enums/firstSteps';
import { IAddNumberToBlackListAction } from '@/texts/enums/screenModes';
import { type Call, followCall } from '../../operator/followCall';
import type { ProductState } from '../../operator/model';
import { AutoAttendantRule } from './AutoAttendant/AutoAttendantRule';
import { AddNumberToBlackList } from './BlackList/AddNumberToBlackList';
import { BlackList } from './BlackList/BlackList';
import { AddEmployee } from './Employees/AddEmployee';
import { EditGroup } from './Groups/EditGroup';
import { CallRecordEmployee } from './RecordingRules/CallRecordEmployee';
import { CallRecordSettings } from './RecordingRules/CallRecordSettings';
import { IVRScheme } from './Schemes/IVRScheme';
import { IVRSchemeCreate } from './Schemes/IVRSchemeCreate';
import { IVRSchemeEdit } from './Schemes/IVRSchemeEdit';
import { EditEmployeeTelephony } from './Telephony/EditEmployeeTelephony';
import { TimetableTuneIVR } from './Timetable/TimetableTuneIVR';

/**
 * Taken from the helper itself, so the cases below follow whatever `startTestStore` resolves to.
 */
type App = Awaited<ReturnType<typeof startTestStore>>;

/**
 * A call to follow and what is expected of it. An expectation left out is not checked, whereas
 * `reaches: []` demands that the call gets to nobody. `at` is optional because the loop at the end
 * fills in Wednesday noon.
 */
interface Followed extends Omit<Call, 'at'> {
  at?: Date;
  /** The phones and addresses that it reaches one after the other. */
  reaches?: readonly string[];
  /**
   * True when at least one stop of the call must be recorded, false when none may be.
   */
  isRecorded?: boolean;
}

/**
 * One row of the test table. The runner signs in, lets `found` alter the operator's product,
 * chooses that product in the app, runs `make`, looks for `says`, runs `save` and then follows
 * `calls`.
 */
interface Change {
  name: string;
  login?: string;
  /**
   * Index into the products of the signed-in profile, 0 when left out. It picks both the product
   * that `found` alters and the one chosen in the app.
   */
  place?: number;
  /** What others have set before. */
  found?: (product: ProductState) => void;
  /** What somebody does on the screens. */
  make: (app: App, product: ProductState) => Promise<unknown>;
  /** What the page tells him then. */
  says?: string | RegExp;
  /**
   * Runs after `says` was found, for pages that must warn while the choice is still unsaved.
   */
  save?: () => Promise<unknown>;
  calls: readonly Followed[];
}

/**
 * Date counts months from 0, so 8 means September. The day numbers have to fall on the weekdays
 * they are named after, because schemes answer differently by weekday; the hour is 12 in local
 * time.
 */
const noon = (weekday: 'wednesday' | 'sunday') => new Date(2026, 8, weekday === 'sunday' ? 20 : 16, 12);
const [office, branch, sales] = ['74951112201', '74951112202', '501'];
const [director, manager, accountant] = ['101', '103', '105'];
const [sip, mobile] = ['user103@sip.example.ru', '79035551002'];
const voiceMail = 'voice mail office@example.ru';
/**
 * Replaces the Testing Library's default wait of one second where a screen has to finish its work
 * before it navigates.
 */
const LONG = { timeout: 5000 };

/** Screens below stay drawn: the last one is in front. */
const press = (name: string | RegExp, role = 'button') =>
  fireEvent.click(screen.getAllByRole(role, { name }).at(-1) as HTMLElement);
/**
 * Opens the picker of a field and takes a row in it. Both must be on the page at once, since
 * `press` does not wait and throws when nothing matches; it takes the last match, so the picker in
 * front wins over the screen below.
 */
const choose = (field: RegExp, row: string | RegExp) => {
  press(field);
  press(row);
};
/** Where the screens lead that were opened since the last one of these was. */
let navigated: NavigationOperation[];
/**
 * Renders a screen and keeps its navigation list in `navigated`, where `paramsOf` and `leaveBy`
 * read it. A screen rendered around this helper would leave them looking at an older list. The
 * cast restores the generic signature that a wrapper with rest parameters loses.
 */
const open = ((...screenAndItsParameters: Parameters<typeof renderScreen>) => {
  const view = renderScreen(...screenAndItsParameters);
  navigated = view.navigated;
  return view;
}) as typeof renderScreen;
/** Takes what the next screen is opened with. */
const paramsOf = <Name extends ScreenName>() =>
  (navigated.splice(0).at(-1) as unknown as { params: ParamsOf<Name> }).params;
/**
 * Succeeds when a try finds exactly one operation, of type `back`. Each try empties the list with
 * `splice(0)`, so the `back` is used up and cannot satisfy the check for the next screen.
 */
const leaveBy = async (button: string) => {
  press(button);
  await waitFor(() => expect(navigated.splice(0)).toEqual([expect.objectContaining({ type: 'back' })]), LONG);
};

const nothingRecorded = 'Разговоры записываться не будут';
const openRecording = async ({ store }: App) => {
  open(CallRecordSettings, { store });
  await screen.findByText('Режим записи');
};
/**
 * Returns once the page reports success, so that the calls are not followed before that.
 */
const saveRecording = async () => {
  press('Сохранить');
  await screen.findByText('Настройки успешно сохранены');
};
/**
 * Changes nothing but the comment of a rule. The screen gets a copy of the rule instead of the
 * operator's own object, and is unmounted at the end so that its buttons are not the last match
 * for the next `press`.
 */
const comment = async ({ store }: App, rule: object) => {
  const view = open(CallRecordEmployee, { store, params: { rule: { ...rule } as CallRecRule } });
  fireEvent.change(screen.getByPlaceholderText('Комментарий...'), { target: { value: 'Руководитель' } });
  await leaveBy('Сохранить');
  view.unmount();
};

/**
 * These cases sign in as `recording`, which the table at the end adds. Those that need existing
 * rules use the product at place 1.
 */
const recording: readonly Change[] = [
  {
    name: 'a comment on a recording rule that is off',
    place: 1,
    // Rule 0 is off before it gets its comment, and the call to 101 must stay unrecorded: saving a
    // comment may not switch a rule on.
    found: ({ recording: { rules } }) => {
      rules[0].active = false;
      rules[2].active = false;
    },
    make: (app, { recording: { rules } }) => comment(app, rules[0]),
    calls: [{ to: director, isRecorded: false }],
  },
  {
    name: 'a comment on a recording rule for a phone that is gone',
    place: 1,
    // Leaves one rule and points it at number id 1. The form must then show «Не выбрано» in place
    // of a phone.
    found: ({ recording }) => {
      recording.rules = [{ ...recording.rules[0], member_number_id: 1 }];
    },
    // The comment is saved before the rule is looked at again, so the case also shows that saving
    // does not attach the rule to some other phone.
    make: async (app, { recording: { rules } }) => {
      await comment(app, rules[0]);
      await openRecording(app);
      fireEvent.click(await screen.findByRole('button', { name: 'Анна Соколова' }));
      await screen.findByText('Не выбрано');
    },
    says: nothingRecorded,
    calls: [{ to: director, isRecorded: false }],
  },
  {
    name: 'a recorded phone that is deleted',
    place: 1,
    // Leaves one rule, tied to the first number of employee 101. The rule holds its number id as a
    // number, hence the conversion.
    found: ({ recording, members }) => {
      const employee = members.find(({ extension }) => extension === director) ?? members[0];
      employee.dial_algorithm = 'ALL_NUMBERS_PARALLEL';
      recording.rules = [{ ...recording.rules[0], member_number_id: Number(employee.numbers[0].id) }];
    },
    // `editPhones` is a constant declared further down. That works because `make` runs inside the
    // test, after the whole module has been evaluated.
    make: async (app, product) => {
      await editPhones(app, product, director);
      fireEvent.click(screen.getAllByRole('button', { name: /^Удалить/ })[0]);
      // The warning has to appear while the deletion is still unsaved, that is, before «Готово» is
      // pressed.
      await screen.findByText(/^Правило записи разговоров для .*перестанет действовать/);
      await leaveBy('Готово');
    },
    calls: [{ to: director, isRecorded: false }],
  },
  {
    name: 'recording by rules of which none is on',
    found: ({ recording }) => {
      recording.rules = [];
    },
    // Recording by rules with an empty list of rules records nothing. The page must say so before
    // the save, and the call afterwards must bear it out.
    make: async (app) => {
      await openRecording(app);
      choose(/^Режим записи/, 'Записывать по правилам');
    },
    says: nothingRecorded,
    save: saveRecording,
    calls: [{ to: director, isRecorded: false }],
  },
  {
    name: 'a recording rule that is switched on again',
    place: 1,
    found: ({ recording }) => {
      recording.rules = [{ ...recording.rules[0], active: false }];
    },
    make: async (app, { recording: { rules } }) => {
      await openRecording(app);
      // Seeing the warning first gives its absence at the end a meaning; otherwise that check
      // would also pass on a page that had not loaded yet.
      await screen.findByText(nothingRecorded);
      fireEvent.click(await screen.findByRole('switch', { name: 'Анна Соколова' }));
      // `rules` is the operator's own array, not the page's copy, so this waits until the switch
      // has taken effect there.
      await waitFor(() => expect(rules[0].active).toBe(true));
      expect(screen.queryByText(nothingRecorded)).toBeNull();
    },
    calls: [{ to: director, isRecorded: true }],
  },
  {
    name: 'recording of everything without a tariff',
    found: ({ recording }) => {
      recording.mode = 'manual';
    },
    // Every call is to be recorded but the tariff is switched off, which leaves recording without
    // effect: the warning comes before the save, and the call stays unrecorded after it.
    make: async (app) => {
      await openRecording(app);
      choose(/^Режим записи/, 'Записывать все звонки');
      choose(/^Тарификация/, /^Отключить/);
      press('Готово');
    },
    says: nothingRecorded,
    save: saveRecording,
    calls: [{ to: office, isRecorded: false }],
  },
  {
    name: 'a way of recording that was chosen and not saved',
    make: async (app) => {
      await openRecording(app);
      choose(/^Режим записи/, 'Ничего не записывать');
      press('Назад');
      // Going back with an unsaved choice must ask first, so nothing has navigated yet. The case
      // has no `save`, and the call is therefore still recorded as before.
      expect(navigated).toEqual([]);
    },
    says: /Несохраненные изменения будут удалены/,
    calls: [{ to: office, isRecorded: true }],
  },
];

/**
 * Loads the schemes, waits for a list that is not empty and opens the one with the given name for
 * editing. An unknown name throws here, with a clearer message than a screen opened without its
 * item would give. The wait at the end lets callers press at once.
 */
const openScheme = async (app: App, { id }: ProductState, name: string) => {
  app.dispatch(IVRAC.getFwdSchemas(id));
  await app.until((state) => getSchemas(state)?.length);
  const item = getSchemas(app.getState())?.find((scheme) => scheme.name === name);
  if (!item) throw new Error(`No scheme ${name}`);
  open(IVRSchemeEdit, { store: app.store, params: { item } });
  await screen.findByLabelText('Название схемы');
};
/**
 * Walks from a block of the scheme to its timetable and back: the press on the block navigates,
 * the parameters of that navigation open the timetable, `change` edits it and «Сохранить» leaves
 * it. Unmounting matters, because the caller's next «Сохранить» would otherwise hit the
 * timetable's button.
 */
const changeTimes = async (app: App, block: RegExp, change: () => unknown) => {
  press(block);
  const params = paramsOf<'TimetableTuneIVR'>();
  const timetable = open(TimetableTuneIVR, { store: app.store, params });
  await change();
  await leaveBy('Сохранить');
  timetable.unmount();
};
/**
 * The present moment moved by whole days, in local time and cut to the minute; a negative number
 * goes back.
 */
const toMinute = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD HH:mm');

const schemes: readonly Change[] = [
  {
    name: 'Saturdays in the last block of a scheme',
    // Adding Saturday to the block for any other time must not narrow it to Saturdays: the call on
    // Sunday still ends at its voice mail.
    make: async (app, product) => {
      await openScheme(app, product, 'Основная схема');
      await changeTimes(app, /В любое другое время/, () => {
        press('Добавить');
        press('Суббота', 'radio');
        press('Выбрать');
      });
      await leaveBy('Сохранить');
    },
    says: /^В любое другое время/,
    calls: [{ to: office, at: noon('sunday'), reaches: [voiceMail] }],
  },
  {
    name: 'a look at the start of a running holiday',
    // Puts the second scheme on the first line, with a period from two days ago to two days ahead,
    // so that it is running whenever the test is.
    found: ({ schemes: [, holidays], lines: [line] }) => {
      const [block] = holidays.ivr;
      block.schedule = { from: toMinute(-2), to: toMinute(2), rules: [] };
      line.active_fwd_schema_id = holidays.id;
    },
    // The start is opened and confirmed without picking another one. The call of one day ago lies
    // between -2 and +2 days; had the confirmation moved the start to the present, that call would
    // fall before the period and miss the block.
    make: async (app, product) => {
      await openScheme(app, product, 'Праздники');
      await changeTimes(app, /Период/, async () => {
        press(/^Начало/);
        // The asynchronous `act` lets the updates started by «Ок» settle before the next button is
        // looked for.
        await act(async () => press('Ок'));
        press('Добавить');
        press('Все дни', 'radio');
        press('Выбрать');
      });
      await leaveBy('Сохранить');
    },
    calls: [
      {
        to: office,
        at: dayjs().subtract(1, 'day').toDate(),
        reaches: ['79035551000', 'office@sip.example.ru'],
      },
    ],
  },
  {
    name: 'another scheme for a number that has a twin',
    // The scheme is chosen on the screen of `office` alone, yet the page must name the second
    // number, and calls to both `office` and `branch` must follow the new scheme.
    make: async (app, { id }) => {
      app.dispatch(IVRAC.loadIncomeLinesStart(id));
      await app.until((state) => getIncomingLines(state).length);
      // The store keeps the lines in bundles with a `data` list each, so they are flattened before
      // the search by number.
      const lines = getIncomingLines(app.getState()).flatMap(({ data }) => data);
      const item = lines.find(({ number }) => number === office);
      open(IVRScheme, { store: app.store, params: { item } as ParamsOf<'IVRScheme'> });
      fireEvent.click(await screen.findByRole('radio', { name: 'Основная схема' }));
      await waitFor(() => expect(navigated).toHaveLength(1), LONG);
    },
    says: /^\+7 495 111-22-02/,
    calls: [office, branch].map((to) => ({ to, at: noon('sunday'), reaches: [voiceMail] })),
  },
  {
    name: 'a look at a scheme whose group has lost its people',
    // Nobody in the first group is active any more. A call at the default Wednesday noon then ends
    // at voice mail, and merely opening the scheme must tell why.
    found: ({ groups: [group] }) => {
      group.members = group.members.map((member) => ({ ...member, active: false }));
    },
    make: (app, product) => openScheme(app, product, 'Основная схема'),
    says: 'В группе нет активных сотрудников',
    calls: [{ to: office, reaches: [voiceMail] }],
  },
  {
    name: 'the first scheme of a new company',
    // No line has a scheme at first. The case later creates one without assigning it to a line by
    // hand, so the call can reach voice mail only if creating it in this setup step also puts it
    // on the line.
    found: ({ lines }) => {
      for (const line of lines) line.active_fwd_schema_id = null;
    },
    make: async (app) => {
      open<'IVRSchemeCreate' | 'IVRSchemeCreateSwipeDisabled'>(IVRSchemeCreate, {
        store: app.store,
        params: { goBackToInitialConfigurationStep: InitialConfigurationSteps.step5 },
      });
      fireEvent.change(screen.getByLabelText('Название схемы'), { target: { value: 'Первая схема' } });
      // Folded steps are opened first, because the buttons looked up next belong to their
      // contents.
      for (const step of screen.getAllByRole('button', { expanded: false })) fireEvent.click(step);
      // The negative lookahead spares actions whose name begins with «Голос», so voice mail stays
      // and the other removable actions go.
      for (const removal of screen.getAllByRole('button', { name: /^Удалить: (?!Голос)/ })) {
        fireEvent.click(removal);
      }
      // Each address step navigates to its own picker. `paramsOf` empties the list every time, so
      // `onSubmit` belongs to the step that was just pressed.
      for (const step of screen.getAllByRole('button', { name: /^Адрес/ })) {
        fireEvent.click(step);
        act(() => paramsOf<'VoiceMail'>().onSubmit('office@example.ru'));
      }
      press('Создать');
      await waitFor(() => expect(navigated).toHaveLength(1), { timeout: 10_000 });
    },
    calls: [{ to: office, reaches: [voiceMail] }],
  },
];

/**
 * Loads an employee and returns him as the store holds him; no screen is drawn. Waiting for the
 * matching id keeps somebody loaded earlier from being taken for him.
 */
const openEmployee = async (app: App, { id: productId, members }: ProductState, extension: string) => {
  const memberId = members.find((member) => member.extension === extension)?.id ?? '';
  app.dispatch(employeesAC.getEmployee({ productId, memberId }));
  await app.until((state) => getSingleEmployee(state)?.id === memberId);
  return getSingleEmployee(app.getState()) as Member;
};
const editPhones = async (app: App, product: ProductState, extension = manager) =>
  open(EditEmployeeTelephony, {
    store: app.store,
    params: { member: await openEmployee(app, product, extension) },
  });
/**
 * Fills in a rule that forwards to an outside number but does not add it, so that callers can
 * still change it before they press «Добавить». The number goes in through the callback among the
 * picker's parameters, without drawing the picker.
 */
const forwardToDirector = async (app: App, product: ProductState) => {
  const member = await openEmployee(app, product, manager);
  open(AutoAttendantRule, { store: app.store, params: { member } });
  press('Включено', 'switch');
  choose(/^Выполнить действие/, 'Переадресовать на номер телефона');
  act(() => paramsOf<'ExternalPhone'>().onSubmit('79161234567', '30'));
};

const employees: readonly Change[] = [
  {
    name: 'a forward that waits without limit',
    // No answer time is set, so the employee's own phone rings without limit and the forward does
    // not get its turn: the call stops at `sip`.
    make: async (app, product) => {
      await forwardToDirector(app, product);
      await leaveBy('Добавить');
    },
    says: /^Без ограничения/,
    calls: [{ to: manager, reaches: [sip] }],
  },
  {
    name: 'a forward after 15 seconds',
    // The same forward with a limit of 15 seconds. The call now moves on from `sip` to the outside
    // number.
    make: async (app, product) => {
      await forwardToDirector(app, product);
      press(/^Нет ответа/);
      act(() => paramsOf<'AnswerWaitingTime'>().handleSetTime('15'));
      await leaveBy('Добавить');
    },
    says: '15 секунд',
    calls: [{ to: manager, reaches: [sip, '79161234567'] }],
  },
  {
    name: 'a main number that is deleted and put back, and one more',
    make: async (app, product) => {
      await editPhones(app, product);
      fireEvent.click(screen.getAllByRole('button', { name: /^Удалить/ })[0]);
      for (const number of [sip, '79161234567']) {
        press('Добавить номер или SIP');
        // The parameters are taken anew in each round, so that the second number is appended to a
        // list that already holds the first.
        const { member, changeMemberProperties } = paramsOf<'AddNumber'>();
        const protocol = number === sip ? 'PROTOCOL_SIP' : 'PROTOCOL_PHONE';
        const added = { id: '', number, protocol, is_active: true, wait_time: 120, order: 3 };
        act(() => changeMemberProperties('numbers')([...(member.numbers ?? []), added as never]));
      }
      await leaveBy('Готово');
    },
    says: 'Основной номер',
    calls: [{ to: manager, reaches: [sip] }],
  },
  {
    name: 'phones that ring in turn, the first without limit',
    make: async (app, product) => {
      await editPhones(app, product);
      press(/^На что принимать звонки/);
      act(() => paramsOf<'EditEmployeeMobileChange'>().setDevice(deviceList[2]));
      press(/^user103/);
      const { member, number, onEditChanges } = paramsOf<'MeansReceivingCalls'>();
      // A `wait_time` of 0 means ringing without limit. Only the number being edited gets it,
      // found by identity, so `number` has to be the very object inside `member.numbers`. The
      // phones ring in turn, so those after it are not reached.
      const endless = (member.numbers ?? []).map((each) =>
        each === number ? { ...each, wait_time: 0 } : each,
      );
      act(() => onEditChanges(endless));
      await leaveBy('Готово');
    },
    says: /^Звонки не дойдут до .*раньше звонит номер с ожиданием «Без ограничения»/,
    calls: [{ to: manager, reaches: [sip] }],
  },
  {
    name: 'a new mobile number in the record of an employee',
    // The mobile number in the employee's record is not the phone that calls go to. The call still
    // reaches the old one, and the page points to «Телефония» for the change.
    make: async (app, product) => {
      const member = await openEmployee(app, product, accountant);
      open(AddEmployee, { store: app.store, params: { member } });
      fireEvent.change(screen.getByLabelText('Мобильный телефон'), { target: { value: '+7 916 123-45-67' } });
      await leaveBy('Готово');
    },
    says: /^Звонки сейчас принимаются на .*«Телефония»/,
    calls: [{ to: accountant, reaches: ['79035551004'] }],
  },
  {
    name: 'calls on all phones beside those of a group',
    found: (product) => {
      putInto(product, manager);
    },
    // The warning names the group, so the list of groups is awaited before the form opens. A
    // direct call then reaches both phones, a call through the group only the main one.
    make: async (app, product) => {
      await app.until((state) => getGroupsList(state).length);
      await editPhones(app, product);
      press(/^На что принимать звонки/);
      act(() => paramsOf<'EditEmployeeMobileChange'>().setDevice(deviceList[1]));
      await leaveBy('Готово');
    },
    says: /Звонки через группу «Продажи»: только на основные номера сотрудников/,
    calls: [
      { to: manager, reaches: [sip, mobile] },
      { to: sales, reaches: [sip] },
    ],
  },
  {
    name: 'an unwanted caller as people write his number',
    // The number is typed with spaces, plus and dashes, while the call carries bare digits and
    // must still be stopped. The second caller differs in the last digit alone and gets through,
    // so no more than the one number is blocked.
    make: async ({ store }) => {
      const params = {
        action: IAddNumberToBlackListAction.create,
        blackListNumberType: IBlackListNumberType.tel,
      };
      open(AddNumberToBlackList, { store, params });
      fireEvent.change(screen.getAllByRole('textbox')[0], { target: { value: '+7 916 123-45-67' } });
      await leaveBy('Добавить');
    },
    calls: [
      { to: office, from: '79161234567', at: noon('sunday'), reaches: [] },
      { to: office, from: '79161234568', at: noon('sunday'), reaches: [voiceMail] },
    ],
  },
  {
    name: 'a look at the black list while a colleague has switched on the white one',
    make: async ({ store }, { black }) => {
      open(BlackList, { store });
      await screen.findByText('spam@sip.example.ru');
      // Changed on the operator's side after the page has loaded, so the page still shows the old
      // state when its switch is pressed. The pattern `/./` takes a switch of whatever name.
      black.active = 'white';
      press(/./, 'switch');
    },
    says: 'Включен белый список. Черный список сейчас не действует.',
    calls: [{ to: office, from: '79161234568', at: noon('sunday'), reaches: [] }],
  },
];

/**
 * Makes the given extensions the only members of the first group, all active and with equal
 * priority. The returned array keeps a place for each extension, `undefined` if unknown, while the
 * group leaves unknown ones out.
 */
const putInto = ({ groups: [group], members }: ProductState, ...extensions: string[]) => {
  const found = extensions.map((wanted) => members.find(({ extension }) => extension === wanted));
  group.members = found.flatMap((member) => (member ? { id: member.id, priority: 1, active: true } : []));
  return found;
};
/**
 * Draws nothing and sends no request: it waits until the store has groups and returns the first.
 */
const openGroups = async (app: App) => {
  await app.until((state) => getGroupsList(state).length);
  return getGroupsList(app.getState())[0];
};

const groups: readonly Change[] = [
  {
    name: 'everybody in a group is to be called at once, also beside a phone that rings without limit',
    // Only employee 101 gets phones that ring without limit. With the parallel algorithm 103 must
    // be reached all the same, which ringing in turn would prevent.
    found: (product) => {
      const [first] = putInto(product, director, manager);
      for (const number of first?.numbers ?? []) number.wait_time = 0;
    },
    make: async (app) => {
      open(EditGroup, { store: app.store, params: { group: await openGroups(app) } });
      press(/^Алгоритм/);
      const parallel = algorithmArray.find(({ code }) => code === 'parallel') ?? algorithmArray[0];
      act(() => paramsOf<'Algorithm'>().onSubmit(parallel));
      await leaveBy('Сохранить');
    },
    calls: [{ to: sales, reaches: ['user101@sip.example.ru', sip] }],
  },
  {
    name: 'the only one of a group has left it on his own form',
    found: (product) => {
      putInto(product, manager);
    },
    make: async (app, product) => {
      const group = await openGroups(app);
      const member = await openEmployee(app, product, manager);
      open(AddEmployee, { store: app.store, params: { isCreate: false, member } });
      press(/^Группа/);
      // He is already in this group, so picking it takes him out. `getGroup` returns the handler
      // for a group, hence the second pair of brackets.
      act(() => paramsOf<'GroupChange'>().getGroup(group)());
      await screen.findByText('После этого в группе «Продажи» не останется активных сотрудников.');
      await leaveBy('Готово');
    },
    calls: [{ to: sales, reaches: [] }],
  },
];

// The default login stands before the spread, so a case that names its own login would keep it.
it.each([
  ...recording.map((change) => ({ login: 'recording', ...change })),
  ...schemes,
  ...employees,
  ...groups,
])('a call goes where the page says after $name', async (change) => {
  const { login = 'demo', place = 0, found, make, says, save, calls } = change;
  const app = await startTestStore();
  await app.signIn(login);
  const company = app.operator.account(login);
  const product = company.product(company.profile.products[place].id);
  // Has to come before the product is chosen, so that the app loads the altered state.
  found?.(product);
  await app.chooseProduct(place);
  await make(app, product);
  // Earlier screens stay drawn and may repeat the text, and `findByText` would fail on more than
  // one match.
  if (says) await screen.findAllByText(says);
  await save?.();

  // Calls are followed through the operator's product, not the app's store, so a change counts
  // only once it has arrived there.
  for (const { reaches, isRecorded, at = noon('wednesday'), ...call } of calls) {
    const stops = followCall(product, { ...call, at });
    // Compares the stops in order, so a right set of phones in the wrong sequence fails.
    if (reaches) expect(stops.map((stop) => stop.place)).toEqual(reaches);
    if (isRecorded !== undefined) expect(stops.some((stop) => stop.isRecorded)).toBe(isRecorded);
  }
});
