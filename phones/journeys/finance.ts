/*
 * Follows the money of an account in one run: costs, payments and an invoice, then a payment by
 * the bound card, and at last the exchange of that card for another. The order matters, since the
 * payment needs the old card ending in 1111.
 */
import type { Journey } from '../steps';

/** Looks at what the account costs, orders an invoice, tops the account up from the bound card, and binds another. */
const journey: Journey = async ({ signIn, press, type, back, text, gone, picture }) => {
  await signIn();
  await press('Финансы');
  await text('Услуги связи');
  await picture('costs');
  await press('По дням');
  await text(/^1 [а-я]+$/);
  await picture('days');
  await press('Платежи');
  await picture('payments');
  await press('Счет');
  await text('Отправить счет');
  await picture('bill');
  await back();

  await press('ZEDI');
  await press('Пополнить');
  await text('Расходы за 7 дней');
  await type('Сумма платежа', '300');
  await picture('top-up');
  await press('Пополнить');
  await press('Карта •• 1111');
  await picture('ways');
  await press(/^Оплатить/);
  await text('Ваш счет успешно пополнен');
  await picture('paid');
  await press('Закрыть');
  // The 300 just paid are included: 4 815,16 before, 5 115,16 now. `\s` also accepts a
  // non-breaking space between the thousands.
  await text(/5\s115,16/);

  await press('Еще');
  await press('Моя карта');
  await text('Настроить автоплатеж');
  await picture('card');
  await press('Удалить карту');
  await picture('question');
  await press('Удалить');
  await press('Добавить карту');
  await picture('limit');
  await press('Продолжить');
  await gone('Лимит списаний');
  await picture('gateway');
  await press('Привязать Visa');
  await text('Настроить автоплатеж');
  // The text above shows for the old card too; only these digits tell that the new one is bound.
  await text(/1234$/);
};

export default journey;
