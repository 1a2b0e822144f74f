/*
 * Switches an exchange to recording by rules and adds a rule for one number. The mode comes first,
 * as rules can be added only after the exclusions have made way for them.
 */
import type { Journey } from '../steps';

/** An exchange begins to record by rules, and gets its first one. */
const journey: Journey = async ({ signIn, press, type, text, gone, picture }) => {
  await signIn('recording');
  await press('Еще');
  await press('Настройка АТС');
  await press('Запись разговоров');
  await text('Исключения');
  await picture('settings');
  await press('Режим записи');
  await press('Записывать по правилам');
  await gone('Исключения');
  await press('Добавить правило');
  await press('Запись номера');
  await type('Номер', '74950000001');
  await picture('number');
  await press('Добавить');
  // The eleven digits typed come back formatted.
  await text('+7 495 000-00-01');
  await press('Сохранить');
  await text('Настройки успешно сохранены');
};

export default journey;
