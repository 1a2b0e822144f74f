// @vitest-environment jsdom
import { render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { IButtonSize, VeltoButton } from '.';

// vi.mock is hoisted above the imports, so `hasRipple` is already true when the style sheet picks
// its `overflow` at load, and the button draws a clipping frame around a Pressable.
vi.mock('@/platform/presses/ripple', () => ({ hasRipple: true }));

it('widens the touch area of a small button also around the frame that clips its ripple', () => {
  render(<VeltoButton size={IButtonSize.small} title="Пополнить" />);
  const button = screen.getByRole('button');
  const frame = button.parentElement;
  expect(frame && getComputedStyle(frame).overflowX).toBe('hidden');
  expect([frame, button].map((view) => view?.dataset.touch)).toEqual(['wide', 'wide']);
});

// `minWidth` is taken out of the frame's style and set on the Pressable inside.
it('takes presses as far as its frame reaches where a screen makes it wider than its title', () => {
  render(<VeltoButton stretch={false} title="Повторить" style={{ minWidth: 220 }} />);
  expect(getComputedStyle(screen.getByRole('button')).minWidth).toBe('220px');
});
