/*
 * Drives the history of calls from a missed call to the offer of an automatic call back, and keeps
 * a small clipboard of its own. That clipboard is exported in `modules` under the name of Expo's
 * module.
 */
import type { Journey } from '../steps';

/** A missed call is looked at and called back, its number copied, and the automatic call back connected. */
const journey: Journey = async ({ press, text, gone, picture, signIn }) => {
  await signIn('calls');
  await press('История');
  await press('Перейти к истории вызовов');
  await press('Пропущен сотрудником');
  await text('Сотрудник не ответил');
  await picture('call');
  await press('Действия');
  await press('Перезвонить с мобильного');
  // The menu has to close first, as the next step opens it again.
  await gone('Перезвонить с мобильного');
  await press('Действия');
  await press('Скопировать номер');
  await text('Скопировано в буфер');
  await gone('Скопировать номер');
  await press(/Подробнее/);
  await press('Подключить');
  await text('Услуга подключена');
};

export default journey;

let clipboard = '';
export const modules = {
  ExpoClipboard: {
    // Both functions share `clipboard`, so a read gives the text copied last.
    setStringAsync: async (text: string) => {
      clipboard = text;
      return true;
    },
    getStringAsync: async () => clipboard,
  },
};
