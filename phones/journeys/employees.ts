/*
 * Goes through the employees from the list to one person's card and telephony, then to the form
 * for a new one and the groups. Only the SIP address is really added; the form is cancelled.
 */
import type { Journey } from '../steps';

/** Looks an employee up, gives him a further number, and opens the form for a new one. */
const journey: Journey = async ({ signIn, press, type, text, gone, back, picture }) => {
  await signIn();
  await press('Сотрудники');
  await text('Вера Зимина');
  await picture('list');
  await press('Екатерина Воскресенская');
  await text('Все вызовы сотрудника');
  await picture('card');
  await press('Телефония');
  await picture('telephony');
  await press('Добавить номер или SIP');
  await press('SIP-аккаунт');
  await type('name@server', 'ekaterina@sip.example.ru');
  // The first `Готово` accepts the address, which then shows in the telephony; the second returns
  // to the card.
  await press('Готово');
  await text('ekaterina@sip.example.ru');
  await press('Готово');
  await text('Все вызовы сотрудника');
  await back();

  await press('Добавить');
  await picture('form');
  await press('Роль');
  await press('Старший сотрудник');
  // The chosen role must have replaced this placeholder.
  await gone('Без роли');
  await press('Отмена');
  await press('Группы');
  await press('Поддержка');
  await text('10-й приоритет');
  await picture('priorities');
};

export default journey;
