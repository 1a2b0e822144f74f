import type { Journey } from '../steps';

/** A recording is played, read while it plays, sped up and shared; the next one plays alone, but not during a call. */
const journey: Journey = async ({ platform, press, text, gone, picture, signIn, call }) => {
  await signIn();
  await press('Еще');
  await press('Записи разговоров');
  await press('Партнер');
  await press('Расшифровка');
  await text('00:01');
  await text('01:00');
  await picture('player');
  await press('Ускорить вдвое');
  await press('Поделиться записью');
  await press('Закрыть');
  await gone('01:00');
  await picture('list');
  await press('Завод «Импульс»');
  await press('Пауза');
  if (platform === 'android') return;
  call(true);
  await press('Слушать');
  await text('Не удалось выполнить действие, попробуйте позже.');
  call(false);
  await press('Слушать');
  await press('Пауза');
};

export default journey;
