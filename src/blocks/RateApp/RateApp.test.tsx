// @vitest-environment jsdom
import { act, fireEvent, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { EAlert } from '@/components';
import * as links from '@/platform/links/links';
import { LocalStore } from '@/services/LocalStore';
import { alertAC } from '@/store/actionCreatorIndex';
import { renderInApp } from '@/testing/renderScreen';
import { RateApp } from '.';

/**
 * `control` is all that the component reads of an account; `never` lets the partial object pass
 * for the full type.
 */
const account = { control: '100001' } as never;

it('writes to support about a low rating, and closes once whatever reports it', async () => {
  const openURL = vi.spyOn(links, 'openURL').mockResolvedValue();
  const keep = vi.spyOn(LocalStore, 'storeData');
  const close = vi.fn();
  const { dispatch } = renderInApp(
    <RateApp isVisible account={account} close={close} alertId={EAlert.rateAppWATS} />,
  );
  const send = await screen.findByRole('button', { name: 'Оценить' });
  // No star is chosen yet, so the rating is 0 and the button is disabled.
  expect(send.getAttribute('aria-disabled')).toBe('true');
  // A rating from 1 to 3 also changes the button's title, so the next line finds it under another
  // name.
  fireEvent.click(screen.getByRole('radio', { name: 'Неплохо...' }));
  fireEvent.click(screen.getByRole('button', { name: 'Сообщить о проблеме' }));
  // A second way to close, after the button has already done it: neither `close` nor the stored
  // time may come twice.
  dispatch(alertAC.closeAllAlerts());
  // Real time passes here, so that a late report of the closing is still counted by the checks
  // below.
  await act(() => new Promise((done) => setTimeout(done, 300)));

  expect(close).toHaveBeenCalledTimes(1);
  expect(keep.mock.calls.filter(([key]) => key === 'LAST_CANCEL_RATE_APP_TIME')).toHaveLength(1);
  // Reading the query through `URL` undoes the percent encoding, so plain text can be compared.
  const mail = new URL(openURL.mock.calls[0][0]);
  expect(mail.searchParams.get('subject')).toBe('Мобильный Личный Кабинет - ЛС 100001');
  expect(mail.searchParams.get('body')).toContain('\nВерсия приложения: ');
});
