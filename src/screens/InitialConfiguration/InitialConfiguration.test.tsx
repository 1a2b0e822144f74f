// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, it } from 'vitest';
import { LocalStore } from '@/services/LocalStore';
import { appAC } from '@/store/actionCreatorIndex';
import { getAccount } from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { openProduct } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { InitialConfigurationSteps } from '@/texts/enums/firstSteps';
import { InitialConfiguration } from './InitialConfiguration';

// The account request fails until the fault is cleared, so the screen first has to show the retry
// text in place of its main button.
it('offers to load the account again, instead of a button that loads for ever', async () => {
  const app = await startTestStore();
  await app.signIn('new');
  app.operator.faults.set({ on: 'account', answer: 503 });
  renderScreen(InitialConfiguration, { store: app.store });
  const retry = await screen.findByText('Попробовать снова?', undefined, { timeout: 5000 });
  // The fault has to go before the click, or the repeated request would get the same 503.
  app.operator.faults.clear();
  fireEvent.click(retry);
  const add = await screen.findByRole('button', { name: 'Добавить сотрудника' });
  // The button is there while it still loads, so finding it isn't enough: only the end of
  // aria-disabled shows that loading is over.
  await waitFor(() => expect(add.getAttribute('aria-disabled')).not.toBe('true'), { timeout: 5000 });
});

it('brings what belongs to the exchange also where the account is known already', async () => {
  const app = await startTestStore();
  await app.signIn('new');
  // Puts the account into the store before the screen is mounted, so a screen that asks only for a
  // missing account would never load the rest.
  app.dispatch(appAC.readShown(['account']));
  await app.until(getAccount);
  renderScreen(InitialConfiguration, { store: app.store });
  const add = await screen.findByRole('button', { name: 'Добавить сотрудника' });
  await waitFor(() => expect(add.getAttribute('aria-disabled')).not.toBe('true'), { timeout: 5000 });
});

it('tells each step what follows it, and forgets where the user was once all is done', async () => {
  const app = await startTestStore();
  await openProduct(app);
  const { step3, step4, step5 } = InitialConfigurationSteps;
  const { navigated, unmount } = renderScreen(InitialConfiguration, {
    store: app.store,
    params: { step: step3 },
  });
  // Skipping step3 must hand step4 to the settings screen, along with the arrow position of the
  // tab that holds the task.
  fireEvent.click(await screen.findByText('Пропустить'));
  expect(navigated).toMatchObject([
    { name: 'MainSettings', params: { initialConfigurationReject: { arrowPosition: '5', nextStep: step4 } } },
  ]);
  // The step is written without being awaited, so the storage is polled until the value arrives.
  await waitFor(async () => expect(await LocalStore.retrieveData('INITIAL_CONFIGURATION_STEP')).toBe(step3));
  unmount();
  // A fresh mount at step5 takes the last-step branch, which removes the record that the mount at
  // step3 has left.
  renderScreen(InitialConfiguration, { store: app.store, params: { step: step5 } });
  await waitFor(async () => expect(await LocalStore.retrieveData('INITIAL_CONFIGURATION_STEP')).toBeNull());
});
