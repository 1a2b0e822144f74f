import type { Journey } from '../steps';

/** The home screen fills, is asked about a day, another exchange and its own cards, and shows them after a restart. */
const journey: Journey = async ({ signIn, press, text, gone, restart, picture }) => {
  await signIn();
  await text('Принятые');
  await picture('home');
  await press('Сегодня');
  await press('Неделя');
  await text('ПН');

  await press(/^ЛС/);
  await picture('exchanges');
  await press('Розничная сеть');
  await gone('Главный офис');

  await press('Настроить экран');
  await press('Отчеты');
  await picture('cards');
  await restart();
  await text('Остаток на счете');
  await gone('Отчеты');
};

export default journey;
