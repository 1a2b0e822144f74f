// @vitest-environment jsdom
import { fireEvent, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { renderScreen } from '@/testing/renderScreen';
import { ExternalPhoneScreenMode } from '@/texts/enums/screenModes';
import { ExternalPhone } from './ExternalPhone';

const stored = '+7 495 777-66-55,102';

it.each([
  ['a number that was only looked at keeps its extension', undefined, stored],
  ['a pasted number is taken by its digits', '+7 (903) 555-10-00', '79035551000'],
])('%s', (_title, typed, handedBack) => {
  const onSubmit = vi.fn();
  const params = { formMode: ExternalPhoneScreenMode.phone, defaultValue: stored, timeout: 20, onSubmit };
  renderScreen(ExternalPhone, { params });
  if (typed) fireEvent.change(screen.getByLabelText('Номер'), { target: { value: typed } });
  fireEvent.click(screen.getByRole('button', { name: 'Готово' }));
  expect(onSubmit).toHaveBeenCalledExactlyOnceWith(handedBack, '20');
});
