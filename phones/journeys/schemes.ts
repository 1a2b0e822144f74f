/*
 * Changes a call scheme in nested editors, each saved on its own, and then turns off a rule of one
 * employee. The new name and hours are looked for again after saving, to see that they reached the
 * outer screen.
 */
import type { Journey } from '../steps';

/** A scheme gets another name, longer days, another one of them and another step; an employee's rule is turned off. */
const journey: Journey = async ({ signIn, press, pickLater, type, text, picture, back }) => {
  await signIn();
  await press('Еще');
  await press('Настройка АТС');
  await press('Схемы IVR');
  await press('+7 495 111-22-01');
  await picture('schemes');
  await press('Редактировать: Основная схема');
  await type('Название схемы', 'Рабочая схема');
  await picture('scheme');
  await press(/^Рабочие дни/);
  // 18:00 and 90 minutes make 19:30, the time expected next.
  await pickLater(/Окончание: 18:00/, 90);
  await text('19:30');
  await press('Добавить');
  await press('Суббота');
  await press('Выбрать');
  await picture('timetable');
  await press('Сохранить');
  await text(/19:30/);
  // A day added without hours of its own lasts the whole day.
  await text(/Суббота 00:00\s—\s23:59/);
  // The save before kept the days within the scheme; this one keeps the scheme itself.
  await press('Сохранить');
  await text('Рабочая схема');
  await back();
  await back();
  await back();

  await press('Сотрудники');
  await press('Анна Соколова');
  await press(/^Автосекретарь/);
  await picture('rules');
  await press('Правило 1');
  await press('Включено');
  await picture('rule');
  await press('Сохранить');
  await text(/Максимальное количество правил/);
};

export default journey;
