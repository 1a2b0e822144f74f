// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { ParamsOf } from '@/navigation/routeParams';
import { Verification } from '@/screens/Auth/Verification/Verification';
import { renderScreen } from '@/testing/renderScreen';
import { startTestStore } from '@/testing/startTestStore';
import { press, type } from '@/testing/user';
import { SignUpInit } from './SignUpInit';

/**
 * Holds the store of the running test. Both screens rendered in the last test take it, so what
 * signing up puts there is still there for the code check.
 */
let app: Awaited<ReturnType<typeof startTestStore>>;
beforeEach(async () => {
  app = await startTestStore();
});

// Only the countdown test fakes the clock. Putting the real one back here, not in the test's body,
// also covers a test that stops halfway.
afterEach(() => {
  vi.useRealTimers();
});

/**
 * Fills the form but doesn't send it, so each test presses "Далее" itself when it needs to. The
 * returned list is what this one render has navigated to.
 */
const apply = (phone = '8 999 123 45 67') => {
  const { navigated } = renderScreen(SignUpInit, { store: app.store });
  type('ФИО', 'Семён Салтыков-Щедрин2');
  type('Мобильный телефон', phone);
  type('Email', 'ivan@example.ru');
  return navigated;
};
const fieldOf = (label: string) => screen.getByLabelText<HTMLInputElement>(label);

it('keeps what the server takes of a name and a number, and what was typed when it refuses them', async () => {
  const navigated = apply('+1 999 123 45 67');
  expect(fieldOf('ФИО').value).toBe('Семен Салтыков-Щедрин');
  press('Далее');
  await screen.findByText('Некорректный российский номер');
  expect(fieldOf('Email').value).toBe('ivan@example.ru');
  expect(navigated).toEqual([]);
});

it('takes a pasted number in place of the one that stands there', () => {
  apply();
  // The pasted text is the number already there with "8 (903) 555-10-00" put right behind it, as a
  // paste at the end of the field leaves it. The later number has to win.
  type('Мобильный телефон', '+7 999 123-45-678 (903) 555-10-00');
  expect(fieldOf('Мобильный телефон').value).toBe('+7 903 555-10-00');
});

it('goes on waiting for another code while the form of a company is shown', async () => {
  // Timeouts are left real, because only the interval and the date are faked here.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'Date'] });
  apply('+1 999 123 45 67');
  press('Далее');
  act(() => vi.advanceTimersByTime(20_000));
  fireEvent.click(screen.getByRole('tab', { name: 'Юр. лицо (ООО)' }));
  act(() => vi.advanceTimersByTime(20_000));
  fireEvent.click(screen.getByRole('tab', { name: 'Физ.лицо/ИП' }));
  // Forty seconds have passed, half of them under the company tab, and 21 are left of 61. Had the
  // time stood still under that tab, 41 would be left.
  expect(screen.getByRole('button', { name: 'Выслать повторно код через 00:21' })).toBeTruthy();
});

it('lets only a right code through, also where an earlier attempt has failed', async () => {
  const navigated = apply();
  press('Далее');
  await waitFor(() => expect(navigated).toHaveLength(1));
  const { params } = navigated[0] as { params: ParamsOf<'Verification'> };
  // The number was typed with a leading 8, and goes on to the next screen with +7 and in groups.
  expect(params.phone).toBe('+7 999 123-45-67');

  const sendCode = (code: string) => {
    type('Код авторизации', code);
    press('Войти');
  };
  // The server asks for a wait after this one.
  const first = renderScreen(Verification, { store: app.store, params });
  sendCode('0000');
  await screen.findByText('Вы ввели неверный код');
  // The first screen has to go before the second is rendered, or two code fields would share one
  // label and the lookup by label would fail.
  first.unmount();

  const second = renderScreen(Verification, { store: app.store, params });
  sendCode('1234');
  await waitFor(() =>
    expect(second.navigated).toEqual([
      expect.objectContaining({ type: 'reset', routes: [expect.objectContaining({ name: 'SignUpTariff' })] }),
    ]),
  );
});
