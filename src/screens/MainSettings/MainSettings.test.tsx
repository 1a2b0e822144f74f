// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import type { ServerData } from '@/server/operations/serverData';
import { LocalStore } from '@/services/LocalStore';
import { renderScreen } from '@/testing/renderScreen';
import { stateWith } from '@/testing/stateWith';
import { MainSettings } from './MainSettings';

// Storage can outlive a single test. A mark left by an earlier one would let the wait in the last
// test pass before anything was written.
beforeEach(() => LocalStore.removeData('ONBOARDING_SETTINGS_SHOWN'));

const open = (data: Partial<ServerData> = {}) => renderScreen(MainSettings, { state: stateWith(data) });
/**
 * queryByRole gives null for a missing button where getByRole would throw, so absence can be
 * checked as well.
 */
const has = (name: string) => screen.queryByRole('button', { name }) !== null;

it('offers a company whose contract has ended nothing of its exchange, and tells of automatic payments', () => {
  const { unmount } = open({ autoPaymentCardInfo: { cardInfo: { active: true } } as never });
  expect(['Настройка АТС', 'Голосовая почта', 'Уведомления'].every(has)).toBe(true);
  expect(screen.getByText('Автоплатеж')).toBeTruthy();
  // The first page is taken down so that its rows can't be found in place of the second one's.
  unmount();

  open({ account: { isCanceled: true } as never });
  // With some, a single row left over fails the test; a negated every would already pass with one
  // of the three gone.
  expect(['Настройка АТС', 'Голосовая почта', 'Уведомления'].some(has)).toBe(false);
  expect(['Записи разговоров', 'Моя карта', 'Выйти'].every(has)).toBe(true);
});

it('logs off only after the question was answered with yes', async () => {
  const { getActions } = open();
  const hasLoggedOff = () => getActions().some(({ type }) => type === 'LogoffStart');
  fireEvent.click(screen.getByText('Выйти'));
  fireEvent.click(await screen.findByText('Отмена'));
  expect(hasLoggedOff()).toBe(false);
  fireEvent.click(screen.getByText('Выйти'));
  fireEvent.click(await screen.findByText('Да'));
  // The log-off waits for the analytics report, so the action comes some time after the press.
  await waitFor(() => expect(hasLoggedOff()).toBe(true));
});

it('shows the rating, also on the first visit', async () => {
  open();
  // The visit is marked asynchronously on focus. Waiting for the mark makes sure that the rating
  // is pressed after the first visit was dealt with.
  await waitFor(async () => expect(await LocalStore.retrieveData('ONBOARDING_SETTINGS_SHOWN')).toBe('true'));
  fireEvent.click(screen.getByRole('button', { name: 'Оценить' }));
  expect(await screen.findByText('Оцените наше приложение')).toBeTruthy();
});
