import type { Journey } from '../steps';

/** Looks at the reports, changes their period, and follows the missed calls down to their reasons. */
const journey: Journey = async ({ signIn, press, text, back, picture }) => {
  await signIn('analytics');
  await press(/Не перезвонили по пропущенным/);
  await text('Все номера');
  await picture('cards');
  await press('Месяц');
  await press('Неделя');
  await text(/^Неделя, /);
  await press(/Качественные звонки/);
  await press('Показать столбцами');
  await text('Разговоры сотрудников');
  await picture('quality');
  await back();
  await press(/Причины пропущенных/);
  await press('Дозвон на номер');
  await press('Номер занят');
  await text(/^Всего \d/);
  await picture('calls');
};

export default journey;
