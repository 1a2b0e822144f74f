import { expect, it } from 'vitest';
import type { AnyAction } from '@/server/requestOptions';
import { alertAC } from '../actionCreatorIndex';
import { AlertReducer } from './reducer';

const play = (...actions: AnyAction[]) => actions.reduce(AlertReducer, undefined as never).alerts;

it('closes a well-known dialog without touching one that got its number from the queue', () => {
  const own = alertAC.addAlert({ title: 'Без номера' });
  const known = alertAC.addAlert({ id: 1, title: 'Первый' });

  expect(play(own, known, alertAC.closeAlert(1)).map(({ title }) => title)).toEqual(['Без номера']);
});

it('queues the same words once', () => {
  const alert = alertAC.addAlert({ title: 'Ошибка', content: 'Нет связи' });

  expect(play(alert, alert)).toHaveLength(1);
  expect(play(alert, alertAC.addAlert({ title: 'Ошибка', content: 'Нет прав' }))).toHaveLength(2);
});
