// @vitest-environment jsdom
import { act, fireEvent, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { IBlackListNumberType } from '@/server/operations/models';
import { IVRAC } from '@/store/actionCreatorIndex';
import { getEmployees, getGroupsList, getProductId, getSchemas } from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { openProduct } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { press } from '@/testing/user';
import texts from '@/texts/catalogue';
import { deviceForCreateEmployeeList } from '@/texts/enums/dialOptions';
import { IAddNumberToBlackListAction } from '@/texts/enums/screenModes';
import { AnswerWaitingTime } from './AutoAttendant/AnswerWaitingTime';
import { AttendantRulesNotifications } from './AutoAttendant/AttendantRulesNotifications';
import { AutoAttendantRule } from './AutoAttendant/AutoAttendantRule';
import { AddNumberToBlackList } from './BlackList/AddNumberToBlackList';
import { AddEmployee } from './Employees/AddEmployee';
import { NewEmployees } from './Employees/NewEmployees';
import { EditGroup } from './Groups/EditGroup';
import { ExportMenu } from './History/components/ExportMenu';
import { MainSettings } from './MainSettings/MainSettings';
import { NotificationSettings } from './NotificationSettings/NotificationSettings';
import { AddCard } from './Payments/AddCard';
import { MyCards } from './Payments/MyCards';
import { CreateEmployeeMobileChange } from './Pickers/CreateEmployeeMobileChange';
import { CallRecordNumber } from './RecordingRules/CallRecordNumber';
import { CallRecordSettings } from './RecordingRules/CallRecordSettings';
import { IVRSchemeCreate } from './Schemes/IVRSchemeCreate';
import { IVRSchemeEdit } from './Schemes/IVRSchemeEdit';
import { EditEmployeeTelephony } from './Telephony/EditEmployeeTelephony';
import { TimetableTuneIVR } from './Timetable/TimetableTuneIVR';
import { VoiceMailSettings } from './VoiceMail/VoiceMailSettings';

const { fields, changeBalanceTitles } = texts.dashboard.settings;
/**
 * Vitest lifts `vi.mock` above the imports, so the spy that its factory uses must be created by
 * `vi.hoisted`, which runs as early.
 */
const { changed } = vi.hoisted(() => ({ changed: vi.fn() }));
// Only the sharing of the history is replaced; the module's other exports stay real. An export
// that went ahead would show up as a call of `changed`.
vi.mock('./History/HistoryShareUtils', async (importOriginal) => ({
  ...(await importOriginal<object>()),
  shareHistoryToHTML: changed,
}));

type App = Awaited<ReturnType<typeof startTestStore>>;
/**
 * What the common test needs of an opened screen: the actions dispatched and the navigation made.
 */
type View = Pick<ReturnType<typeof renderScreen>, 'getActions' | 'navigated'>;

// Each row names a dialog, opens its screen, and lists the texts to press on the way to it. The
// common test adds the press on 'Отмена'. A row without texts needs no further press: its opener
// has already brought 'Отмена' onto the screen.
it.each<[dialog: string, open: (app: App) => View | Promise<View>, ...presses: string[]]>([
  [
    'the critical balance',
    ({ store }) => renderScreen(NotificationSettings, { store }),
    fields.notifications_limit_balance_desc_title(true),
    changeBalanceTitles.manual,
  ],
  [
    'the deletion of an employee',
    ({ store, getState }) =>
      renderScreen(AddEmployee, { store, params: { member: getEmployees(getState())[1], isCreate: false } }),
    'Удалить сотрудника',
  ],
  [
    'the deletion of a group',
    ({ store, getState }) =>
      renderScreen(EditGroup, {
        store,
        params: { group: getGroupsList(getState())[0], onEditGroupSuccess: () => {} },
      }),
    'Удалить группу',
  ],
  [
    'the deletion of a scheme',
    ({ store, getState }) =>
      renderScreen(IVRSchemeEdit, { store, params: { item: (getSchemas(getState()) ?? [])[0] } }),
    'Удалить схему',
  ],
  [
    'the way back from a changed scheme',
    async ({ store }) => {
      // The screen is returned after the edit and the press on the way back, so these belong to
      // the preparation and not to what is measured.
      const view = renderScreen(IVRSchemeCreate, { store });
      // Without a change there would be nothing to lose, and the way back would not ask.
      fireEvent.change(await screen.findByRole('textbox'), { target: { value: 'Ночная' } });
      press('Назад');
      return view;
    },
  ],
  [
    'the way back from an employee who gets his calls elsewhere',
    ({ store, getState }) => {
      const view = renderScreen(EditEmployeeTelephony, {
        store,
        params: { member: getEmployees(getState())[1] },
      });
      // Removing the first entry is the change here. The pattern matches the beginning, since the
      // button's name may go on after that word.
      fireEvent.click(screen.getAllByRole('button', { name: /^Удалить/ })[0]);
      press('Назад');
      return view;
    },
  ],
  [
    'the way back from a changed rule',
    ({ store, getState }) => {
      const view = renderScreen(AutoAttendantRule, {
        store,
        params: { member: getEmployees(getState())[1] },
      });
      // Turning the switch is enough to make the rule differ from the stored one.
      press('Включено', 'switch');
      press('Назад');
      return view;
    },
  ],
  [
    'the way back from a changed group',
    async ({ store, getState }) => {
      const params = { group: getGroupsList(getState())[0], onEditGroupSuccess: () => {} };
      const view = renderScreen(EditGroup, { store, params });
      // Waiting for the field by its name makes sure that the edit lands in the number and not in
      // another text field.
      fireEvent.change(await screen.findByRole('textbox', { name: 'Номер' }), { target: { value: '599' } });
      press('Назад');
      return view;
    },
  ],
  [
    'the way back from a new group among what can be added',
    async ({ store }) => {
      // Tab 1 is the one with the new group, tab 0 the one with the new employee.
      const view = renderScreen(NewEmployees, { store, params: { tabIndex: 1 } });
      fireEvent.change(await screen.findByRole('textbox', { name: 'Название' }), {
        target: { value: 'Ночь' },
      });
      // More than one back button may be found, hence the choice by place: the first here, the
      // last in the next case.
      fireEvent.click(screen.getAllByRole('button', { name: 'Назад' })[0]);
      return view;
    },
  ],
  [
    'the way back from a new employee, by the arrow in the tab of a new group',
    async ({ store }) => {
      const view = renderScreen(NewEmployees, { store, params: { tabIndex: 0 } });
      fireEvent.change(await screen.findByRole('textbox', { name: 'Фамилия и имя' }), {
        target: { value: 'Иван' },
      });
      // The employee's name is typed in one tab and the arrow pressed in the other, so the
      // question has to consider edits in a tab that isn't in front.
      press('Группу', 'tab');
      fireEvent.click((await screen.findAllByRole('button', { name: 'Назад' })).at(-1) as HTMLElement);
      return view;
    },
  ],
  [
    'the way back from a new recording rule',
    ({ store }) => {
      const view = renderScreen(CallRecordNumber, { store });
      // Filling in the number makes the new rule worth asking about.
      fireEvent.change(screen.getAllByRole('textbox')[0], { target: { value: '79035550000' } });
      press('Назад');
      return view;
    },
  ],
  [
    'the way back from a changed voice mail',
    async ({ store }) => {
      // The switches appear only once the settings are loaded. Turning one makes the form differ
      // from the opened one, so the way back asks.
      const view = renderScreen(VoiceMailSettings, { store });
      fireEvent.click((await screen.findAllByRole('switch'))[0]);
      press('Назад');
      return view;
    },
  ],
  [
    'the deletion of a number of the black list',
    ({ store }) => {
      // The update mode opens an existing entry, which is what makes deletion possible.
      const entry = { number: '79035550011', comment: '', numberId: '1' };
      const blackListNumberType = IBlackListNumberType.tel;
      const params = { ...entry, blackListNumberType, action: IAddNumberToBlackListAction.update };
      return renderScreen(AddNumberToBlackList, { store, params });
    },
    'Удалить номер',
  ],
  [
    'the deletion of a recording rule',
    async ({ store, operator, getState }) => {
      // The demo product borrows the recording settings of another account, narrowed to rules that
      // have a number. This happens at the operator before the screen is rendered, so the screen
      // loads them like its own.
      const { recording } = operator.account('recording').product('423000002');
      const byRules = { ...recording, rules: recording.rules.filter(({ number }) => number) };
      Object.assign(operator.account('demo').product(getProductId(getState()) ?? '').recording, byRules);
      const view = renderScreen(CallRecordSettings, { store });
      // The rule has to be unfolded first: its delete button is what the common test then presses.
      fireEvent.click((await screen.findAllByRole('button', { expanded: false }))[0]);
      return view;
    },
    'Удалить',
  ],
  [
    'a new day of a timetable',
    ({ store }) =>
      renderScreen(TimetableTuneIVR, { store, params: { schedule: { rules: [] }, addSchedule: () => {} } }),
    'Добавить',
    'Суббота',
  ],
  ['the period of a card’s limit', ({ store }) => renderScreen(AddCard, { store }), 'Период'],
  [
    'the removal of a card',
    async ({ store }) => {
      const view = renderScreen(MyCards, { store });
      // The button is found by its label, so it is pressed here and not in the common test, which
      // looks for visible text.
      fireEvent.click(await screen.findByLabelText(texts.payments.deleteCard));
      return view;
    },
  ],
  [
    'an account of its own for a new employee’s calls',
    ({ store }) =>
      renderScreen(CreateEmployeeMobileChange, {
        store,
        params: { activeDevice: deviceForCreateEmployeeList[0], setDevice: () => {} },
      }),
    texts.employees.newEmployee.device.ip,
  ],
  [
    'the export of calls',
    ({ store }) => renderScreen(() => <ExportMenu isOpen onClose={() => {}} sections={[]} />, { store }),
    texts.historyExport.all,
  ],
  [
    'the waiting time of a rule',
    ({ store }) =>
      renderScreen(AnswerWaitingTime, { store, params: { waitTime: '10', handleSetTime: changed } }),
  ],
  [
    'the choice of who is told',
    ({ store }) => {
      // All three setters are the same spy, so any of them being called on cancelling fails the
      // test.
      const change = { setSms: changed, setEmail: changed, handleSetMissedNotification: changed };
      return renderScreen(AttendantRulesNotifications, { store, params: { sms: '', email: '', ...change } });
    },
  ],
  ['the log-off', ({ store }) => renderScreen(MainSettings, { store }), texts.logout.btn],
])('changes nothing when %s is cancelled', async (_, open, ...presses) => {
  // Opens the screen, lets it settle, remembers its state, goes to the dialog and cancels, then
  // compares. Whatever the screen did while opening is left out by counting the actions
  // beforehand.
  const app = await startTestStore();
  await openProduct(app);
  // The opener for the deletion of a scheme takes the first one straight from the store, so the
  // schemes must be there before `open` is called.
  app.dispatch(IVRAC.getFwdSchemas(getProductId(app.getState()) ?? ''));
  await app.until((state) => getSchemas(state)?.length);
  const { getActions, navigated } = await open(app);
  // Waits for the first text to press or, in a row without any, for the cancel button itself.
  await screen.findAllByText(presses[0] ?? 'Отмена');
  // Gives late requests of the opening screen time to be dispatched; counted afterwards, they
  // would look like effects of the cancelling.
  await act(() => new Promise((done) => setTimeout(done, 200)));
  // Reads the main region, so the comparison is about the screen's content and not the whole
  // document.
  const getShown = () => document.querySelector('[role="main"], main')?.textContent;
  const [before, shown] = [getActions().length, getShown()];
  // For 'Добавить' and 'Суббота' the presses are these two and then 'Отмена'. The last match is
  // taken because the same text may stand on the screen as well as in the dialog that was added
  // after it.
  for (const text of [...presses, 'Отмена']) {
    fireEvent.click((await screen.findAllByText(text)).at(-1) as HTMLElement);
  }
  // A change sent with a delay after the cancelling must still be caught.
  await act(() => new Promise((done) => setTimeout(done, 200)));
  const sent = getActions().slice(before);
  // Showing and hiding the dialog may dispatch actions about alerts and the status bar; any other
  // type counts as a change.
  expect(sent.filter(({ type }) => !/Alert|StatusBar/i.test(type))).toEqual([]);
  // A step back is tolerated, while opening another screen is not.
  expect(navigated.filter(({ type }) => type !== 'back')).toEqual([]);
  // Covers what leaves no action behind: the setters passed as parameters and the sharing of the
  // history.
  expect(changed).not.toHaveBeenCalled();
  // An edit made before the dialog must still be there: the text has to equal the one remembered,
  // not the one first loaded.
  expect(getShown()).toBe(shown);
});
