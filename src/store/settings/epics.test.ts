/*
 * Drives the settings epics through a signed-in test store whose clock is moved by hand. The tests
 * dispatch changes, advance the time past or just short of the 750 ms pause, and then look at the
 * requests sent, the settings in the state or the alerts shown. Faults set on app.operator make
 * the server refuse, fail or answer late.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { showAlert } from '@/platform/dialogs/dialogs';
import { watchRequests } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { settingsAC } from '../actionCreatorIndex';

// Vitest lifts this call above the imports, so the code under test gets the mock as well.
vi.mock('@/platform/dialogs/dialogs', () => ({ showAlert: vi.fn() }));

let app: Awaited<ReturnType<typeof startTestStore>>;
beforeEach(async () => {
  app = await startTestStore();
  await app.signIn();
  // Comes after the sign-in, so that whatever the sign-in waits for still runs on the real clock.
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

it('sends the switches of one go as one change, each with its last value', async () => {
  const handle = vi.spyOn(app.operator, 'handle');
  const sent = () => handle.mock.calls.map(([{ body }]) => JSON.parse(String(body)).query as string);
  const set = async (changes: Parameters<typeof settingsAC.setSettings>[0], pause: number) => {
    app.dispatch(settingsAC.setSettings(changes));
    await vi.advanceTimersByTimeAsync(pause);
  };

  // Each step stays 50 ms short of the pause and starts it anew, so nothing has left after 2100
  // ms. The 100 ms that follow make it 800 since the last change, and the first batch goes out.
  // The 800 after the next switch close a second batch.
  await set({ notifications_payments: 'yes' }, 700);
  await set({ notifications_missed_calls: 'no' }, 700);
  await set({ notifications_payments: 'no' }, 700);
  expect(sent()).toEqual([]);
  await vi.advanceTimersByTimeAsync(100);
  await set({ notifications: 'yes' }, 800);

  // notifications_payments comes first although it was changed last: Object.assign overwrites the
  // value of a key but leaves the key in its place.
  expect(sent()).toEqual([
    expect.stringMatching(/notifications_payments: no, notifications_missed_calls: no\)/),
    expect.stringMatching(/notifications: yes\)/),
  ]);
  expect(app.getState().graphAPI.data.settings).toMatchObject({
    notifications_payments: 'no',
    notifications: 'yes',
  });
});

it('a change that the server can not save is tried a second time and then given up', async () => {
  const sent = watchRequests(app);
  app.operator.faults.set({ on: 'settings', answer: 500 });
  app.dispatch(settingsAC.setSettings({ notifications_payments: 'yes' }));
  await vi.advanceTimersByTimeAsync(10_000);

  expect(sent('notifications_payments: yes')).toHaveLength(2);
});

it('shows again what holds when a change is refused, and keeps one that is made while the settings are read', async () => {
  const shown = () => app.getState().graphAPI.data.settings?.notifications_payments;
  app.dispatch(settingsAC.getPushSettings());
  // Dispatched while the settings are still being read. At 700 ms the change has not been sent, so
  // the "no" seen there is the one shown ahead of saving. It must survive the answer of the
  // reading.
  app.dispatch(settingsAC.setSettings({ notifications_payments: 'no' }));
  await vi.advanceTimersByTimeAsync(700);
  expect(shown()).toBe('no');
  await vi.advanceTimersByTimeAsync(200);

  app.operator.faults.set({ on: 'settings', result: { status: 3100, details: [] }, times: 1 });
  app.dispatch(settingsAC.setSettings({ notifications_payments: 'yes' }));
  expect(shown()).toBe('yes');
  // Covers the 750 ms pause, the refusal and the new reading that brings back "no".
  await vi.advanceTimersByTimeAsync(1000);
  expect(shown()).toBe('no');
});

// After a failed change takeBackEpic reads the settings again. It alerts if that reading fails or
// if the result differs from the wanted change, so a change that was saved although its answer got
// lost stays silent.
it.each([
  { name: 'a refusal', fault: { result: { status: 3100, details: [] }, times: 1 }, alerts: 1 },
  { name: 'a server that can not say either what holds', fault: { answer: 504, times: 2 }, alerts: 1 },
  { name: 'nothing of an answer that got lost', fault: { answer: 504, acts: true, times: 1 }, alerts: 0 },
])('tells of a change that is not saved: $name', async ({ fault, alerts }) => {
  // The mock is shared by the whole file, and calls from earlier tests would be counted too.
  vi.mocked(showAlert).mockClear();
  app.operator.faults.set({ on: 'settings', ...fault });
  app.dispatch(settingsAC.setSettings({ notifications_payments: 'no' }));
  await vi.advanceTimersByTimeAsync(2000);
  expect(showAlert).toHaveBeenCalledTimes(alerts);
});

it('a switch turned again while its first change is saved does not jump back', async () => {
  const shown = () => app.getState().graphAPI.data.settings?.notifications_payments;
  app.operator.faults.set({ on: 'settings', delay: 1000 });
  app.dispatch(settingsAC.setSettings({ notifications_payments: 'no' }));
  // The first change leaves at 750 ms and its answer is due at 1750. The switch is turned back at
  // 1000 and checked at 1900, when the first answer is in and the second is not. "yes" holds
  // because withSaved takes the newest value of a switch, not the one just saved.
  await vi.advanceTimersByTimeAsync(1000);
  app.dispatch(settingsAC.setSettings({ notifications_payments: 'yes' }));
  await vi.advanceTimersByTimeAsync(900);
  expect(shown()).toBe('yes');
});
