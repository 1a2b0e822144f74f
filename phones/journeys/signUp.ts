/*
 * Walks the registration in its fixed order: applicant, code, tariff, number, payment, address,
 * photos, passport and contracts. It starts without `signIn`, as there is no account yet. Most
 * pages are left with `Далее`, so a field that is missed here would hold up the page it belongs
 * to.
 */
import type { Journey } from '../steps';

/** Somebody without an account chooses a tariff and a number, pays, and signs with his passport. */
const journey: Journey = async ({ press, type, text, gone, picture }) => {
  await press('Регистрация');
  await press('Подключить Виртуальную АТС');
  await type('ФИО', 'Иван Петров');
  await type('Мобильный телефон', '89991234567');
  await type('Email', 'ivan@example.ru');
  await picture('applicant');
  await press('Далее');
  await type('Код авторизации', '1234');
  await press('Войти');

  await text('Ваш тариф');
  await press('Добавить');
  await press('Добавить');
  await picture('tariff');
  await press('Далее');
  await press('Выбрать номер');
  await press('+7 (495) 201-00-00');
  await picture('number');
  await press('Выбрать');
  await press('Оплатить');
  await press('Пополнить');
  await press('СБП');
  await press(/^Оплатить/);
  // The payment for the top-up is over; this one is for the order itself.
  await press('Оплатить');
  await press('Продолжить');

  await type('Индекс', '190000');
  await type('Город', 'Санкт-Петербург');
  await press('Далее');
  await press('Совпадает с адресом регистрации');
  await press('Далее');
  // Both photos are added in the same way, and the button must go before the next place is
  // pressed.
  for (const place of [/разворот паспорта/, /адресом регистрации/]) {
    await press(place);
    await press('Добавить фото');
    await gone('Добавить фото');
  }
  await picture('passport');
  await press('Далее');
  await type('Серия паспорта', '4510');
  await type('Номер паспорта', '123456');
  // Digits alone are typed, day first, without the dots.
  await type('Дата выдачи паспорта', '12052015');
  await type('Кем выдан', 'ОВД');
  await type('Код подразделения', '770001');
  await press('Далее');
  await text('Договоры:');
  await picture('contracts');
};

export default journey;

export const isTestBuild = true;
