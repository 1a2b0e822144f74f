import type { Journey } from '../steps';

/** The home screen fills, leads to a member of a group and back, is asked about a day, another exchange and its own cards, and shows them after a restart. */
const journey: Journey = async ({ signIn, press, back, text, gone, restart, picture }) => {
  await signIn();
  await text('Принятые');
  await picture('home');
  await press('Продажи');
  await press('Анна Соколова');
  await text('Все вызовы сотрудника');
  await back();
  await text(/^Алгоритм:/);
  await back();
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
