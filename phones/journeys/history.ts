/*
 * Narrows the history by employee and kind of call, then by period, and opens the export without
 * carrying it out. Filters are chosen on pages of their own and take effect together with
 * `Применить`.
 */
import type { Journey } from '../steps';

/** Finds a colleague's calls of the week, hands them over as a page, and looks for others in the calendar. */
const journey: Journey = async ({ signIn, press, text, gone, picture }) => {
  await signIn();
  await press('История');
  await picture('hint');
  await press('Перейти к истории вызовов');
  await text('130');
  await picture('history');

  await press('Фильтр');
  await picture('filter');
  await press('Все сотрудники');
  await press('Петр Ким');
  await picture('employees');
  await press('Выбрать (1)');
  await press('Все вызовы');
  await press('Пропущенные');
  await picture('calls');
  // One press on the missed calls selects four kinds at once, which the button counts.
  await press('Выбрать (4)');
  await press('Применить');
  // Takes the employee out again through his label, without reopening the filter.
  await press('Удалить: Петр Ким');

  await press('Неделя');
  await text('Вчера');
  await press('Период');
  await press(/^Начало/);
  await picture('calendar');
  await press('Применить');
  await gone('Максимальный период: 180 дней');

  await press('Экспорт');
  await press('Экспорт всех вызовов');
  await picture('export');
  await press('Отмена');
  await gone('Обратите внимание');
};

export default journey;
