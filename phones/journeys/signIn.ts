import type { Journey } from '../steps';

/** The whole way of every day: in, a PIN code, the menu, back with the code, and out. */
const journey: Journey = async ({ platform, press, type, back, text, gone, picture, leave }) => {
  const enterCode = async () => {
    for (const digit of '1234') await press(digit);
    await gone('Введите код');
  };
  await picture('welcome');
  await press('GoToLogin');
  // The field still has the focus when the button is pressed.
  await type('Мобильный телефон', '900 000-00-01');
  await press('LoginSuccessBtn');
  await text(/\+7 900 000-00-01/);
  await back();
  await type('LoginField', 'demo');
  await type('PasswordField', 'demo');
  await picture('sign-in');
  await press('LoginSuccessBtn');
  await text('Пропустить');
  await picture('pin-offer');
  for (const digit of '12341234') await press(digit);
  await text(/815,16/);
  await picture('home');

  await press('Еще');
  await picture('menu');
  await press('Вход и авторизация');
  await text('Сменить короткий код');
  await picture('login-options');
  await leave(30);
  await picture('lock');
  await enterCode();
  await back();

  await press('Выйти');
  await picture('log-off');
  await leave(30);
  if (platform === 'ios') {
    // Its question stays in front of the lock, where anybody could answer it.
    await press('Да');
    await enterCode();
    await press('Выйти');
  } else await enterCode();
  await press('Да');
  await text('Добро пожаловать');
};

export default journey;
