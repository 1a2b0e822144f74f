// @vitest-environment jsdom
import { fireEvent, screen } from '@testing-library/react';
import type { TouchableOpacityProps } from 'react-native';
import { expect, it, vi } from 'vitest';
import { renderInApp } from '@/testing/renderScreen';
import { VeltoPicker } from '../VeltoPicker';
import { Dropdown } from '.';

// On phones this component passes `accessibilityRole` on, but not `role`.
vi.mock('react-native', async (importOriginal) => {
  const original = await importOriginal<typeof import('react-native')>();
  const TouchableOpacity = ({ role: _role, ...props }: TouchableOpacityProps) => (
    <original.TouchableOpacity {...props} />
  );
  return { ...original, TouchableOpacity };
});

const texts = ['Сегодня', 'Вчера'];
const data = texts.map((label, value) => ({ label, value }));

it.each([
  <Dropdown key="menu" list={texts} selectedIndex={1} onChange={vi.fn()} />,
  <VeltoPicker
    key="list"
    visible
    data={data}
    selectedValue={1}
    targetRef={{ current: null }}
    onValueChange={vi.fn()}
    onRequestClose={vi.fn()}
  />,
])('tells the screen readers of phones which of several texts is chosen', async (picker) => {
  renderInApp(picker);
  const trigger = screen.queryByRole('button', { name: 'Вчера' });
  if (trigger) fireEvent.click(trigger);
  const options = await screen.findAllByRole('radio');
  expect(options.map((option) => option.getAttribute('aria-checked'))).toEqual(['false', 'true']);
});
