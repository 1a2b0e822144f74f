// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import type { WizardTask } from '@/navigation/params/settings';
import { RequestState } from '@/server/loaders';
import { appAC } from '@/store/actionCreatorIndex';
import { getEmployees, getLoadersRequestState } from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { startTestStore } from '@/testing/startTestStore';
import { InitialConfigurationSteps } from '@/texts/enums/firstSteps';
import { CallRecordExceptions } from './CallRecordExceptions';
import { CallRecordSettings } from './CallRecordSettings';

/**
 * Assigned anew before each test, so the helpers below read it when they are called and must not
 * keep a store or an operator from an earlier test.
 */
let app: Awaited<ReturnType<typeof startTestStore>>;
beforeEach(async () => {
  app = await startTestStore();
  await app.signIn('recording');
});

const [everybody, byRules] = ['423000001', '423000002'];
/**
 * Gives the operator's own record of one exchange. Several tests keep the returned object and
 * check it after a save, which works because the operator changes that object in place.
 */
const recordingOf = (id: string) => app.operator.account('recording').product(id).recording;
const open = async (place: number, params?: WizardTask) => {
  // The place goes with the ids above: 0 is the exchange of `everybody`, 1 that of `byRules`. Both
  // have to be changed together.
  await app.chooseProduct(place);
  const view = renderScreen(CallRecordSettings, { store: app.store, params });
  // The screen shows a load state until its form is there, so this wait is what lets a test press
  // fields right after `open`.
  await screen.findByText('Режим записи');
  return view;
};
/**
 * Takes the last match because an open sheet or dialog can repeat the name of a button that is
 * further up. The cast holds because `getAllByRole` throws when nothing matches.
 */
const press = (name: string | RegExp) =>
  fireEvent.click(screen.getAllByRole('button', { name }).at(-1) as HTMLElement);
/**
 * The storage sheet stays open after a choice and needs the closing press, unlike the mode sheet,
 * which closes itself when a row is tapped.
 */
const chooseStorage = (name: RegExp) => {
  press(/^Способ хранения/);
  press(name);
  press('Готово');
};

it('sends recordings to nobody only after a word, and closes with everything else as it was', async () => {
  // A copy is needed: the operator's object may be changed in place, and comparing it with itself
  // would pass whatever was saved.
  const before = structuredClone(recordingOf(everybody).all);
  const { navigated } = await open(0);
  chooseStorage(/^Не хранить в облаке/);
  press('Сохранить');
  // The address is checked before anything is sent, so the error is there without waiting and the
  // screen has not navigated.
  expect(screen.getByText('Email указан неверно')).toBeTruthy();
  expect(navigated).toEqual([]);

  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'boss@example.ru' } });
  press('Сохранить');
  await screen.findByText('Настройки успешно сохранены');
  expect(navigated).toEqual([expect.objectContaining({ type: 'back' })]);
  expect(recordingOf(everybody).settings).toMatchObject({ rec_dest: 'email', rec_mail: 'boss@example.ru' });
  // The list of employees lacks one of those who are excluded.
  expect(recordingOf(everybody).all).toEqual(before);
});

it('stays open until all parts are saved, and sends none of them twice', async () => {
  const recording = recordingOf(everybody);
  const { navigated } = await open(0);
  chooseStorage(/^Не хранить в облаке/);
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'boss@example.ru' } });
  press(/^Режим записи/);
  press('Ничего не записывать');
  // Refuses one part of the save only. The mode goes through, so afterwards the operator holds
  // mode `manual` while `rec_dest` is still `cloud`.
  app.operator.faults.set({ on: 'callRecSettings', result: { status: 3101, details: null } });
  press('Сохранить');
  await screen.findByText('Произошла ошибка');
  expect(screen.queryByText('Настройки успешно сохранены')).toBeNull();
  expect(navigated).toEqual([]);
  expect(recording).toMatchObject({ mode: 'manual', settings: { rec_dest: 'cloud' } });

  app.operator.faults.clear();
  // Makes a repeated send visible: the mode was saved as `manual` by the first press, so if the
  // second press sent it again, `rule` would be overwritten and the last check would fail.
  recording.mode = 'rule';
  press('Сохранить');
  await screen.findByText('Настройки успешно сохранены');
  expect(navigated).toEqual([expect.objectContaining({ type: 'back' })]);
  expect(recording).toMatchObject({ mode: 'rule', settings: { rec_dest: 'email' } });
});

it('shows the rules of those whom somebody else has hired meanwhile', async () => {
  await app.chooseProduct(1);
  // The employees must be in the store before the new one is hired. Otherwise the first reading
  // would already contain the name, and nothing would prove that the screen reads the list again.
  await app.until((state) => getEmployees(state).length > 0);
  const { members, recording } = app.operator.account('recording').product(byRules);
  members.push({ ...members[0], id: '555', name: 'Новый Сотрудник' });
  // The rule points to its member by number, 555, while the member's own id is the string '555'.
  recording.rules.push({ ...recording.rules[0], id: 77, member_id: 555 });
  renderScreen(CallRecordSettings, { store: app.store });
  await screen.findByText('Новый Сотрудник', undefined, { timeout: 5000 });
});

it('offers nothing again that was connected although the answer got lost', async () => {
  await open(0);
  chooseStorage(/И отправлять на email/);
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'boss@example.ru' } });
  screen.getByText(/^Автоматическая отправка файлов/);
  // Bound before the spy replaces `handle`; the mock would otherwise call itself without end.
  const answer = app.operator.handle.bind(app.operator);
  vi.spyOn(app.operator, 'handle').mockImplementation(async (request) => {
    const given = await answer(request);
    if (!/mutation\b.*callRecSettings/.test(Buffer.from(request.body).toString())) return given;
    // Nor can be read at once what stands there.
    app.operator.faults.set({ on: 'callRecSettings', answer: 504, times: 1 });
    // The operator has already carried out the request when the status is replaced, so the
    // settings are stored although the app is told 504.
    return { ...given, status: 504 };
  });
  press('Сохранить');
  await screen.findByText(/^Ответ не получен/);
  // Both waits depend on the settings being read again after the lost answer: the price line goes,
  // and the button is disabled because form and saved state no longer differ.
  await waitFor(() => expect(screen.queryByText(/^Автоматическая отправка файлов/)).toBeNull());
  await waitFor(() => expect(screen.getByRole('button', { name: 'Сохранить' }).ariaDisabled).toBe('true'));
});

it('needs a direction only where all calls are recorded', async () => {
  const recording = recordingOf(byRules);
  // With all three stored as false, choosing to record all calls fills in every direction. The tap
  // on 'Все' then takes all three away, which is the empty choice that blocks saving.
  Object.assign(recording.all, { incoming: false, outgoing: false, internal: false });
  await open(1);
  const chooseMode = (name: string) => {
    press(/^Режим записи/);
    press(name);
  };
  const isOff = () => screen.getByRole('button', { name: 'Сохранить' }).ariaDisabled === 'true';
  chooseMode('Записывать все звонки');
  press(/^Направление звонков/);
  press('Все');
  press('Готово');
  expect(isOff()).toBe(true);
  // The directions are still empty here, but they count only in the mode that records all calls,
  // so the changed mode can be saved.
  chooseMode('Ничего не записывать');
  expect(isOff()).toBe(false);

  // Whoever has never said which is shown all, and gets them.
  chooseMode('Записывать все звонки');
  press('Сохранить');
  await screen.findByText('Настройки успешно сохранены');
  expect(recording).toMatchObject({ mode: 'all', all: { incoming: true, outgoing: true, internal: true } });
});

it('goes on with the first steps only where it records, and asks before it drops what was changed', async () => {
  const { step3, step4 } = InitialConfigurationSteps;
  const leadsTo = (step: string) => [
    expect.objectContaining({ name: 'InitialConfiguration', params: { step } }),
  ];
  const working = await open(0, { goBackToInitialConfigurationStep: step4 });
  press('Назад');
  expect(working.navigated).toEqual(leadsTo(step4));
  // Without this the first screen would stay in the document, and `press` could find buttons of
  // both.
  working.unmount();

  // Now what is saved records nothing. The mode chosen below stays unsaved, so leaving asks first
  // and then leads to step 3 instead of step 4.
  recordingOf(everybody).mode = 'manual';
  const { navigated } = await open(0, { goBackToInitialConfigurationStep: step4 });
  press(/^Режим записи/);
  press('Записывать все звонки');
  press('Назад');
  expect(navigated).toEqual([]);
  press('Выйти');
  expect(navigated).toEqual(leadsTo(step3));
});

it('keeps the price in sight when the tariff is refused', async () => {
  await open(2);
  app.operator.faults.set({ on: '*', result: { status: 5000, details: null } });
  press(/^Тарификация/);
  press(/^Поминутная/);
  press('Готово');
  press('Сохранить');
  await screen.findByText('Произошла ошибка');
  // The price is checked after sending has ended, since it has to survive the refusal and not just
  // the time of the request.
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  expect(screen.getByText('0.5 руб./мин.')).toBeTruthy();
});

it('buys recordings by e-mail at once or not at all', async () => {
  const { settings } = recordingOf(everybody);
  await open(0);
  chooseStorage(/^Не хранить в облаке/);
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'boss@example.ru' } });
  app.operator.faults.set({ on: '*', answer: 'dropped' });
  press('Сохранить');
  await screen.findByText('Произошла ошибка');
  app.operator.faults.clear();
  // Starts the retry of requests that failed for want of a network. The save must not be among
  // them: `rec_dest` is still `cloud` once the connection is back.
  app.dispatch(appAC.networkErrorsRetryStart());
  await app.until((state) => state.app.internet);
  expect(settings.rec_dest).toBe('cloud');
});

it('tells no failure of a tariff and a mode that are bought, though their answers got lost', async () => {
  const recording = recordingOf(everybody);
  await open(0);
  for (const on of ['callRecTariff', 'callRecMode']) {
    // With `acts` the operator does what is asked and still answers 504. One fault for each
    // operation, so both the tariff and the mode lose their first answer.
    app.operator.faults.set({ on, answer: 504, acts: true, times: 1 });
  }
  press(/^Тарификация/);
  press(/^Поминутная/);
  press('Готово');
  press(/^Режим записи/);
  press('Ничего не записывать');
  press('Сохранить');
  await screen.findByText('Настройки успешно сохранены');
  expect(recording).toMatchObject({ tariff: 'standart', mode: 'manual' });
});

it('tells of settings that still waited when the sign-in ended', async () => {
  await open(0);
  press(/^Режим записи/);
  press('Ничего не записывать');
  app.operator.expireTokens();
  // The save meets expired tokens and the refresh is refused as well, so the settings cannot be
  // sent, and the user still has to be told.
  app.operator.faults.set({ on: '/refresh', answer: 401 });
  press('Сохранить');
  await screen.findByText('Произошла ошибка');
});

it('saves no tariff that somebody else has left meanwhile', async () => {
  const recording = recordingOf(everybody);
  const { comeBack } = await open(0);
  press(/^Режим записи/);
  press('Ничего не записывать');
  // The user has touched only the mode. The tariff field must follow this outside change, because
  // a save with the old tariff would connect it again.
  recording.tariff = 'disabled';
  comeBack();
  await screen.findByRole('button', { name: /^Тарификация.*Отключить/ });
  press('Сохранить');
  await screen.findByText('Настройки успешно сохранены');
  expect(recording).toMatchObject({ tariff: 'disabled', mode: 'manual' });
});

it('shows the rules also when the employees could not be read with the exchange', async () => {
  app.operator.faults.set({ on: 'members', answer: 500 });
  await app.chooseProduct(1);
  // Waiting for the error before clearing the faults makes sure that the first reading has failed,
  // so the names can come only from a later one.
  await app.until((state) => getLoadersRequestState(state, 'EmployeesList') === RequestState.error);
  app.operator.faults.clear();
  renderScreen(CallRecordSettings, { store: app.store });
  await screen.findByText('Анна Соколова', undefined, { timeout: 4000 });
});

it('keeps excluding whom only the list of employees lacks', async () => {
  await app.chooseProduct(0);
  const setExceptions = vi.fn();
  // Has an id and no name, the same shape that the settings screen builds for an excluded person
  // whom its list lacks.
  const missing = { id: '1' };
  renderScreen(CallRecordExceptions, {
    store: app.store,
    params: { selectedList: [missing], setExceptions },
  });
  fireEvent.click(await screen.findByText('Олег Белов', undefined, { timeout: 3000 }));
  press('Выбрать');
  // The entry without a name must come back with the newly ticked one; dropping it here would end
  // that person's exclusion at the next save.
  expect(setExceptions).toHaveBeenCalledWith([expect.objectContaining({ name: 'Олег Белов' }), missing]);
});

it('puts a refused switch back, and deletes a rule once it is confirmed', async () => {
  await open(1);
  const isOn = () => screen.getByRole<HTMLInputElement>('switch', { name: 'Анна Соколова' }).checked;
  app.operator.faults.set({ on: 'callRecRuleUpdate', result: { status: 2001, details: null } });
  fireEvent.click(await screen.findByRole('switch', { name: 'Анна Соколова' }));
  // Checked without waiting: the switch moves at once, before the operator answers, and goes back
  // when the refusal arrives.
  expect(isOn()).toBe(false);
  await screen.findByText('Произошла ошибка');
  expect(isOn()).toBe(true);

  press('Анна Соколова');
  press('Удалить');
  // The first press is the editor's button, the second the one that confirms.
  press('Удалить');
  await waitFor(() => expect(screen.queryByText('Анна Соколова')).toBeNull());
  expect(recordingOf(byRules).rules.map(({ id }) => id)).not.toContain(1);
});
