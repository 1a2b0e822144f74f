// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { dateUnit } from '@/texts/DateUtil';
import { LineChart, type LineChartData } from '.';

/**
 * Each call builds new objects, so a rerender with it passes other data by identity, though they
 * say the same.
 */
const getData = (): LineChartData => ({
  period: dateUnit.week,
  colors: [],
  cols: ['ЧТ', 'ПТ'].map((title, index) => ({ title, period: `${index}.06`, values: [26, 8, 3] })),
});
const columns = () => screen.getAllByRole<HTMLElement>('radio');
const isSelected = () => columns().map((column) => column.getAttribute('aria-checked') === 'true');

it('tells of each change of the selected column, also when new data clear it', () => {
  const handlePress = vi.fn();
  const settings = { activeCallType: { quality_calls_qty: true, missed_calls_qty: true }, handlePress };
  const { rerender } = render(<LineChart {...settings} data={getData()} />);
  // The middle figure, 8, is left out because low_quality_calls_qty is not switched on.
  expect(columns()[1].getAttribute('aria-label')).toBe('ПТ, Качественные: 26, Не дозвонились: 3');

  fireEvent.click(columns()[1]);
  expect(handlePress).toHaveBeenLastCalledWith({ activeIndex: 1, selectedPeriod: '1.06' });
  expect(isSelected()).toEqual([false, true]);
  // A second press on the same column takes the selection back.
  fireEvent.click(columns()[1]);
  expect(handlePress).toHaveBeenLastCalledWith({ activeIndex: undefined, selectedPeriod: undefined });

  fireEvent.click(columns()[0]);
  // lineChartState goes from undefined to a value here, which clears nothing by itself: the new
  // data object is what drops the selection of column 0.
  rerender(<LineChart {...settings} data={getData()} lineChartState="open" />);
  expect(handlePress).toHaveBeenLastCalledWith({ activeIndex: undefined });
  expect(isSelected()).toEqual([false, false]);
});
