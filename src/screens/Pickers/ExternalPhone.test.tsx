// @vitest-environment jsdom
import { act, fireEvent, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { renderScreen } from '@/testing/renderScreen';
import { ExternalPhoneScreenMode } from '@/texts/enums/screenModes';
import { ExternalPhone } from './ExternalPhone';

const { phone, sip } = ExternalPhoneScreenMode;

// The columns are the title, the mode, the stored value, the typed text and the value expected
// back. No typed text means that the field is left as it was, and no expected value means that
// nothing may be submitted.
it.each<[string, ExternalPhoneScreenMode, string, string | undefined, string | undefined]>([
  ['an extension', phone, '+7 495 777-66-55,102', undefined, '+7 495 777-66-55,102'],
  ['a foreign number', phone, '375291234567', undefined, '375291234567'],
  ['a foreign number that is typed', phone, '', '37529123456', undefined],
  ['an address that the exchange knows', sip, 'sip:office@pbx.example', undefined, 'sip:office@pbx.example'],
  ['an address with "sip:" that is typed', sip, '', 'sip:office@pbx.example', undefined],
  ['a long ending', sip, '', 'sales@pbx.firma.online', 'sales@pbx.firma.online'],
  ['a pasted number', phone, '74957776655', '+7 (903) 555-10-00', '79035551000'],
  ['a number pasted behind another', phone, '74957776655', '749577766558 903 555-10-00', '79035551000'],
  ['a number with 8', phone, '', '8 903 555-10-00', '79035551000'],
  ['a number without 7', phone, '', '903 555-10-00', '79035551000'],
])('%s', async (_title, formMode, stored, typed, handedBack) => {
  const onSubmit = vi.fn();
  renderScreen(ExternalPhone, {
    params: { formMode, defaultValue: stored, withTimeout: true, timeout: 20, onSubmit },
  });
  const field = screen.getByLabelText(formMode === sip ? 'SIP-адрес' : 'Номер');
  // Rows without typed text skip the change, which is how a stored extension or foreign number
  // stays untouched.
  if (typed) fireEvent.change(field, { target: { value: typed } });
  fireEvent.blur(field);
  // The time starts at 20, so a 40 in the result proves that it was read from the field.
  fireEvent.change(screen.getByLabelText('Время ожидания ответа'), { target: { value: '40' } });
  // Lets pending updates settle before the button is pressed.
  await act(async () => {});
  fireEvent.click(screen.getByRole('button', { name: 'Готово' }));
  // Comparing the whole list of calls also catches a second submit, or one that should have been
  // refused.
  expect(onSubmit.mock.calls).toEqual(handedBack ? [[handedBack, '40']] : []);
});
