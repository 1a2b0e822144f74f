import type { Journey } from '../steps';

/** A number gets its comment, the exchange a larger plan and another tariff, and the device fewer pushes. */
const journey: Journey = async ({ signIn, press, text, gone, picture, restart }) => {
  await signIn();
  await press('Еще');
  await picture('more');
  await press('Настройка АТС');
  await picture('exchange');
  await press('Подключенные номера');
  await picture('numbers');
  await press('+7 495 111-22-01');
  await picture('number');
  await press('Назад');
  await press('Назад');

  await press('Версия продукта');
  await picture('plans');
  await press('Подробнее: Максимальная');
  await press('Подключить');
  await text('Версия продукта изменена');
  await picture('result');
  await press('Назад');
  await press('Тариф на связь');
  await picture('tariffs');
  await press('Назад');
  await press('Назад');

  await press('Уведомления');
  await text('Тип расчета остатка: автоматически');
  await press('Тип расчета остатка: автоматически');
  await picture('notifications');
  await press('Отмена');
  await press('Получать уведомления');
  // Whoever ends the application a moment later has switched them off all the same.
  await restart();
  await press('Еще');
  await press('Уведомления');
  await text('Получать уведомления');
  await gone('Уведомлять о пропущенных вызовах');
};

export default journey;
