/*
 * Wraps the same kind of question before and during a lock, and logs which button's handler each
 * press really reaches.
 */
import { expect, it } from 'vitest';
import { lockAnswers, withLock } from './lockedAnswers';

it('lets nobody answer in front of the lock what was asked behind it, but install an update', () => {
  const pressed: string[] = [];
  const ask = (action: string) => {
    const [, { onPress }] = withLock([
      { text: 'Отмена', style: 'cancel', onPress: () => pressed.push('Отмена') },
      { text: action, onPress: () => pressed.push(action) },
    ]);
    return onPress;
  };
  const remove = ask('Удалить');
  const unlock = lockAnswers();
  const install = ask('Установить');
  // Asked before the lock but pressed during it, so the cancelling handler runs instead.
  remove?.();
  install?.();
  unlock();
  remove?.();
  expect(pressed).toEqual(['Отмена', 'Установить', 'Удалить']);
});
