// @vitest-environment jsdom
import { fireEvent, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import type { Tariff } from '@/server/operations/models';
import { renderScreen } from '@/testing/renderScreen';
import { stateWith } from '@/testing/stateWith';
import { AvailableTariffList } from './AvailableTariffList';

/**
 * Builds a new object on each call; the comparison at the end works because `toEqual` compares by
 * value.
 */
const offer = (tariff_id: string): Tariff => ({
  tariff_id,
  tariff_name: `Пакет ${tariff_id}`,
  calls_cost: 1.5,
  switch_cost: 100,
  subscribe_fee: 390,
});
/**
 * Only the tariff in use varies. The offers are 300 and 1000, so 77 stands for a tariff in use
 * that is no longer offered, and `null` for none.
 */
const open = (tariff_id: string | null) =>
  renderScreen(AvailableTariffList, {
    state: stateWith({
      tariffInfo: {
        tariff_id,
        can_show_tariff: true,
        can_switch_tariff: true,
        tariff_has_already_changed: false,
        available_tariffs: [offer('300'), offer('1000')],
      },
    }),
  });

it.each([
  ['300', ['true', 'false']],
  ['77', ['false', 'false']],
  [null, ['false', 'false']],
])('with the tariff %s in use chooses %j, and leads on only with another one', (current, checked) => {
  const { navigated } = open(current);
  const boxes = screen.getAllByRole('radio');
  const goOn = () => fireEvent.click(screen.getByText('Подключить'));
  expect(boxes.map((box) => box.getAttribute('aria-checked'))).toEqual(checked);
  // Leads nowhere in all three cases: either the current tariff is the chosen one, or nothing is
  // chosen.
  goOn();
  expect(navigated).toEqual([]);

  fireEvent.click(boxes[1]);
  goOn();
  // The single entry comes from the second press, after another tariff was tapped.
  expect(navigated).toEqual([expect.objectContaining({ params: { selectedTariff: offer('1000') } })]);
});
