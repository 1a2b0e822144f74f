// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { graphAPIAC, productAC } from '@/store/actionCreatorIndex';
import { getProductId, getProducts, getTariffInfo } from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { openProduct, watchRequests } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { AvailableTariffDetail } from './AvailableTariffDetail';

let app: Awaited<ReturnType<typeof startTestStore>>;
beforeEach(async () => {
  app = await startTestStore();
  await openProduct(app);
  // `open` takes the second offer straight from the store, so the tariff info has to be there
  // before a test begins.
  await app.until(getTariffInfo);
});

const getOffers = () => getTariffInfo(app.getState())?.available_tariffs ?? [];
const open = () =>
  renderScreen(AvailableTariffDetail, { store: app.store, params: { selectedTariff: getOffers()[1] } });
const getButton = () => screen.getByRole('button', { name: 'Изменить тариф' });
const isOff = () => getButton().getAttribute('aria-disabled') === 'true';

it('pays once when the answer gets lost, and tells what came of it as soon as that is known', async () => {
  const sent = watchRequests(app);
  // The operator carries out the switch but its answer never arrives, and the delay leaves time to
  // set the next fault.
  app.operator.faults.set({ on: 'switchTariff', answer: 'dropped', acts: true, delay: 200 });
  const { navigated } = open();
  fireEvent.click(getButton());
  await waitFor(() => expect(sent('switchTariff')).toHaveLength(1));
  // Set once the switch has been sent, so that reading the tariff info fails too and the outcome
  // stays unknown.
  app.operator.faults.set({ on: 'getTariffInfo', answer: 404 });
  await screen.findByText(/^Ответ не получен/);
  const retry = await screen.findByText('Попробовать снова?');
  // While the outcome is unknown the retry stands in place of the button, so no second payment can
  // be started.
  expect(screen.queryByText('Изменить тариф')).toBeNull();

  app.operator.faults.clear();
  // Repeats only the reading of the tariff info, which now shows the change; the switch itself
  // isn't sent again.
  fireEvent.click(retry);
  await waitFor(() => expect(getTariffInfo(app.getState())?.tariff_has_already_changed).toBe(true));
  expect(isOff()).toBe(true);
  // `fireEvent` clicks even an element marked as disabled, so this shows that such a press sends
  // nothing.
  fireEvent.click(getButton());
  expect(sent('switchTariff')).toHaveLength(1);
  expect(navigated).toEqual([expect.objectContaining({ name: 'TariffChangeResultSwipeDisabled' })]);
});

it("sells only what the chosen exchange is offered, at that exchange's price", async () => {
  open();
  expect(screen.getByText('100 руб.')).toBeTruthy();
  const [, other] = getProducts(app.getState()) ?? [];
  app.dispatch(productAC.setProduct(other));
  await waitFor(() => expect(isOff()).toBe(true));
  // Waits for the other exchange's own info, which could otherwise arrive late and overwrite the
  // offers put in below.
  await app.until((state) => getProductId(state) === other.id && getTariffInfo(state));

  const offer = (tariffs: object[]) =>
    app.dispatch(
      graphAPIAC.graphAPISuccess({
        tariffInfo: { can_switch_tariff: true, available_tariffs: tariffs },
      } as never),
    );
  // Now read from the other exchange. This tariff has the id that the route still holds, which is
  // why its new price shows up on the open page.
  const [, tariff] = getOffers();
  offer([{ ...tariff, switch_cost: 250 }]);
  await screen.findByText('250 руб.');
  await waitFor(() => expect(isOff()).toBe(false));
  // With no offers left the page keeps showing the route's tariff, but the button has to go off.
  offer([]);
  await waitFor(() => expect(isOff()).toBe(true));
});
