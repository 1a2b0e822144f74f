import { expect, it } from 'vitest';
import type { AnyAction } from '@/server/requestOptions';
import { alertAC } from '../actionCreatorIndex';
import { AlertReducer } from './reducer';

const play = (...actions: AnyAction[]) => actions.reduce(AlertReducer, undefined as never).alerts;

it('numbers an entry by how many came before it, unless it brings a number, be it an empty one', () => {
  const entries = [{ id: 23, title: 'Вопрос' }, { id: undefined, silent: true }, { title: 'Без номера' }];
  const added = entries.map((entry) => alertAC.addAlert(entry));

  expect(play(...added).map(({ id }) => id)).toEqual([23, undefined, 3]);
  expect(play(...added, alertAC.closeAlert(undefined)).map(({ id }) => id)).toEqual([23, 3]);
});

it('queues the same words once, and the mark of each hint', () => {
  const alert = alertAC.addAlert({ title: 'Ошибка', content: 'Нет связи' });

  expect(play(alert, alert)).toHaveLength(1);
  expect(play(alert, alertAC.addAlert({ title: 'Ошибка', content: 'Нет прав' }))).toHaveLength(2);
  const hints = [12, 13, 12].map((id) => alertAC.addAlert({ id, silent: true }));
  expect(play(...hints).map(({ id }) => id)).toEqual([12, 13]);
});
