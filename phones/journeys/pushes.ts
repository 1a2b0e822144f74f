/*
 * Checks where a push or a link leads when the application is open, left for a while or started
 * anew. A first sign-in sets the PIN code, which `enterCode` then gives whenever the lock is
 * expected.
 */
import type { Journey } from '../steps';

/**
 * The `type` decides the screen: this one leads to the payment, `payment_accepted` to the balance.
 */
const lowBalance = {
  title: 'Баланс',
  body: 'Скоро закончатся средства',
  additionalData: { type: 'critical_balance' },
};
const paid = { title: 'Баланс', body: 'Платеж зачислен', additionalData: { type: 'payment_accepted' } };

/** A push leads to its screen from wherever the user is, but never past the PIN code. */
const journey: Journey = async ({ press, type, text, gone, leave, restart, openPush, picture }) => {
  await press('GoToLogin');
  await type('LoginField', 'demo');
  await type('PasswordField', 'demo');
  await press('LoginSuccessBtn');
  const enterCode = async () => {
    await text(/^Введите код/);
    for (const digit of '1234') await press(digit);
    await gone(/^Введите код/);
  };
  await text('Пропустить');
  // The new code is entered twice, the second time to confirm it.
  for (const digit of '12341234') await press(digit);
  await text('Остаток на счете');

  await openPush(lowBalance);
  await text('Пополнение счета');
  await picture('payment');
  await leave(1, paid);
  await text('Остаток на счете');
  // Unlike after the shorter absence above, the code is asked for, and the payment shows only
  // behind it.
  await leave(30, lowBalance);
  await picture('locked');
  await enterCode();
  await text('Пополнение счета');

  await restart({ push: lowBalance });
  await enterCode();
  await text('Пополнение счета');
  await restart({ link: 'velto-ruv://payment' });
  await enterCode();
  await text('Пополнение счета');
};

export default journey;
