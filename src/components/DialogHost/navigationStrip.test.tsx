// @vitest-environment jsdom
import { fireEvent, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { expect, it, vi } from 'vitest';
import { renderInApp } from '@/testing/renderScreen';
import { Dropdown } from '../Dropdown';
import { IOSPickerAlertWrapper } from '../IOSPickerAlertWrapper';

const SCREEN = 844;
const STRIP = 48;

const renderAboveStrip = (control: ReactElement) => renderInApp(control, { insets: { bottom: STRIP } });

it('opens the menu of a low trigger above the strip with the system’s own buttons', async () => {
  // jsdom lays nothing out, so the sizes are made up: a trigger at 780 and everything else as
  // large as the screen.
  vi.spyOn(HTMLElement.prototype, 'getBoundingClientRect').mockImplementation(function (this: HTMLElement) {
    return this.textContent === 'Вчера' ? new DOMRect(16, 780, 80, 20) : new DOMRect(0, 0, 390, SCREEN);
  });
  renderAboveStrip(<Dropdown list={['Сегодня', 'Вчера', 'Неделя']} selectedIndex={1} onChange={vi.fn()} />);
  fireEvent.click(screen.getByRole('button', { name: 'Вчера' }));

  const menu = (await screen.findByRole('radiogroup')).closest<HTMLElement>('[style*="top"]');
  const rows = screen.getAllByRole('radio').length * 44;
  // The host ends at 844 - 48 = 796, so three rows put the menu's top at 796 - 132 - 24 = 640 and
  // their sum at 772. Without the strip it would be 688 + 132 = 820 and fail. A menu that isn't
  // found gives NaN, which fails too.
  expect(Number.parseFloat(menu?.style.top ?? '') + rows).toBeLessThanOrEqual(SCREEN - STRIP);
});

it('ends a sheet of options above that strip', () => {
  renderAboveStrip(<IOSPickerAlertWrapper isVisible onClose={vi.fn()} lastButtonText="Готово" />);
  // The padding is on the box two levels above the button.
  const panels = screen.getByRole('button', { name: 'Готово' }).parentElement?.parentElement as HTMLElement;
  expect(Number.parseFloat(getComputedStyle(panels).paddingBottom)).toBeGreaterThanOrEqual(STRIP);
});
