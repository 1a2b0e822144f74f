// @vitest-environment jsdom
import { render, screen } from '@testing-library/react';
import { type PressableProps, View } from 'react-native';
import { expect, it, vi } from 'vitest';
import { touchableHOC } from '.';

vi.mock('@/platform/presses/ripple', () => ({ hasRipple: true }));

// Android draws no ripple for settings without any of these three, whatever else they hold.
vi.mock('react-native', async (importOriginal) => {
  const original = await importOriginal<typeof import('react-native')>();
  const Pressable = ({ android_ripple, ...props }: PressableProps) => {
    const { color, borderless, radius } = android_ripple ?? {};
    const hasRipple = [color, borderless, radius].some((setting) => setting !== undefined);
    return <original.Pressable {...props} testID={hasRipple ? 'ripple' : undefined} />;
  };
  return { ...original, Pressable };
});

it('answers a press with a ripple on Android', () => {
  const Row = touchableHOC(View);
  render(<Row />);
  expect(screen.getByRole('button').dataset.testid).toBe('ripple');
});
