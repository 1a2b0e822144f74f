// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import type { Plan } from '@/server/operations/models';
import { getPlanInfo, getProductId } from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { openProduct, watchRequests } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { AvailablePlanDetail } from './AvailablePlanDetail';

let app: Awaited<ReturnType<typeof startTestStore>>;
// A new store for each test, since the tests switch plans and set faults that must not carry over.
beforeEach(async () => {
  app = await startTestStore();
  await openProduct(app);
});

/**
 * The cast hides a possible `undefined`: a misspelt name shows up only when `plan_id` is read from
 * it.
 */
const getPlan = (name: string) =>
  getPlanInfo(app.getState())?.available_plans?.find(({ plan_name }) => plan_name === name) as Plan;
const open = (name: string) =>
  renderScreen(AvailablePlanDetail, { store: app.store, params: { plan: getPlan(name) } });
/**
 * `getByRole` throws when two buttons match, so a test has to unmount one screen before it opens
 * the next.
 */
const getButton = () => screen.getByRole('button', { name: 'Подключить' });
const isOff = () => getButton().getAttribute('aria-disabled') === 'true';

it('buys a plan once, however often it is pressed and whoever leaves before the answer', async () => {
  const sent = watchRequests(app);
  // The delay keeps the request under way while the button is pressed again, the screen is left
  // and a second one is opened.
  app.operator.faults.set({ on: 'switchPlan', delay: 200 });
  const first = open('Максимальная');
  fireEvent.click(getButton());
  fireEvent.click(getButton());
  first.unmount();

  const { navigated } = open('Максимальная');
  fireEvent.click(getButton());
  await app.until((state) => getPlanInfo(state)?.plan_name === 'Максимальная');
  // The second screen has to follow the purchase it didn't start: its button ends up off because
  // the plan is now in use.
  await waitFor(() => expect(isOff()).toBe(true));
  expect(sent('switchPlan')).toHaveLength(1);
  // The screen that began the switch is gone, and the one that found it under way leads nowhere by
  // itself.
  expect(navigated).toEqual([]);
});

it('pays no second time for a plan that a colleague has bought meanwhile', async () => {
  const sent = watchRequests(app);
  const { navigated } = open('Максимальная');
  const product = app.operator.account('demo').product(getProductId(app.getState()) ?? '');
  // Changed on the operator's side only. The store still holds the old plan, so the button can be
  // pressed.
  product.planId = getPlan('Максимальная').plan_id;
  fireEvent.click(getButton());
  await waitFor(() => expect(navigated).toMatchObject([{ name: 'PlanChangeInfoSuccess' }]));
  // Success is told although no switch was sent: that the plan is already there has to be noticed
  // before paying.
  expect(sent('switchPlan')).toEqual([]);
});

it('tells of the new plan in place of the choice, or stays where it was refused', async () => {
  // A code tells a user nothing.
  app.operator.faults.set({ on: 'switchPlan', result: { status: 5005, details: ['NO_MONEY'] }, times: 1 });
  const { navigated } = open('Максимальная');
  fireEvent.click(getButton());
  await screen.findByText('Не удалось выполнить действие, попробуйте позже.');
  expect(navigated).toEqual([]);

  // The refusal was set for one time, so the button has to come back and the second press goes
  // through.
  await waitFor(() => expect(isOff()).toBe(false));
  fireEvent.click(getButton());
  // `n: 2` stands for the list and the detail screen, both of which the success screen replaces.
  await waitFor(() =>
    expect(navigated).toEqual([
      expect.objectContaining({ type: 'replace', name: 'PlanChangeInfoSuccess', n: 2 }),
    ]),
  );
});

it.each(['Расширенная', 'Базовая'])('does not offer %s: in use, or with too many groups for it', (name) => {
  open(name);
  // Asserted without waiting: the button has to be off from the first render.
  expect(isOff()).toBe(true);
});
