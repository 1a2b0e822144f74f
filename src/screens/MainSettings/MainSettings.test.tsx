// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import type { ServerData } from '@/server/operations/serverData';
import { LocalStore } from '@/services/LocalStore';
import { renderScreen } from '@/testing/renderScreen';
import { stateWith } from '@/testing/stateWith';
import { MainSettings } from './MainSettings';

beforeEach(() => LocalStore.removeData('ONBOARDING_SETTINGS_SHOWN'));

const open = (data: Partial<ServerData> = {}) => renderScreen(MainSettings, { state: stateWith(data) });
const has = (name: string) => screen.queryByRole('button', { name }) !== null;

it('offers a company whose contract has ended nothing of its exchange, and tells of automatic payments', () => {
  const { unmount } = open({ autoPaymentCardInfo: { cardInfo: { active: true } } as never });
  expect(['Настройка АТС', 'Голосовая почта', 'Уведомления'].every(has)).toBe(true);
  expect(screen.getByText('Автоплатеж')).toBeTruthy();
  unmount();

  open({ account: { isCanceled: true } as never });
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
  await waitFor(() => expect(hasLoggedOff()).toBe(true));
});

it('marks the first visit once', async () => {
  const { getActions, leave, comeBack } = open();
  const marks = () => getActions().filter(({ type }) => type === 'AddAlert');
  await waitFor(() => expect(marks()).toHaveLength(1));
  leave();
  comeBack();
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(marks()).toHaveLength(1);
});
