// @vitest-environment jsdom
import { fireEvent, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { renderInApp } from '@/testing/renderScreen';
import { AuthView } from './AuthView';

it('takes the account before the number, but after a refusal what was typed last', () => {
  // Both callbacks write to one list, so it shows which way was chosen and in what order.
  const sent: string[] = [];
  renderInApp(
    <AuthView
      isAuthorising={false}
      isSendingCode={false}
      wait={0}
      onEdit={vi.fn()}
      onSubmit={vi.fn()}
      onWaitEnd={vi.fn()}
      login={(username, password) => sent.push(`${username} ${password}`)}
      sendCode={(phone) => sent.push(phone)}
      goToPasswordRecovery={vi.fn()}
    />,
  );
  const type = (name: string, value: string) =>
    fireEvent.change(screen.getByLabelText(name), { target: { value } });
  const send = () => fireEvent.click(screen.getByRole('button', { name: 'Войти' }));

  type('Мобильный телефон', '+7 900 000-00-01');
  type('Лицевой счет, SIP-адрес', 'demo');
  type('Пароль', 'demon');
  send();
  // Sending again without an edit must repeat the account, though a number is filled in.
  send();
  // Emptied first, so that entering the same number again is a real change.
  type('Мобильный телефон', '');
  type('Мобильный телефон', '+7 900 000-00-01');
  send();
  send();
  // One edit of the account's fields gives the account precedence again, with the number still
  // there.
  type('Пароль', 'demo');
  send();
  expect(sent).toEqual(['demo demon', 'demo demon', '+7 900 000-00-01', '+7 900 000-00-01', 'demo demo']);
});
