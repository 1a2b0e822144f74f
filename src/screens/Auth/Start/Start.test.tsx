// @vitest-environment jsdom
import { expect, it, vi } from 'vitest';
import { wireServices } from '@/app/wireServices';
import { LocalStore } from '@/services/LocalStore';
import { selfPurchaseAC } from '@/store/actionCreatorIndex';
import { configureStore } from '@/store/root/configureStore';
import { getRegistrationCustomerId } from '@/store/selectorIndex';
import { becomeCustomer } from '@/testing/becomeCustomer';
import { renderScreen } from '@/testing/renderScreen';
import { startTestStore } from '@/testing/startTestStore';
import { Start } from './Start';

// Removes two stored values after a sign-in to imitate one that was interrupted. Start has to
// bring both back: the role as 'ruk_GR' and a login time that is no longer null.
it('keeps the role and the time of a sign-in that was cut short before they were kept', async () => {
  const app = await startTestStore();
  await app.signIn('leader');
  await LocalStore.removeData('ROLE');
  await LocalStore.removeData('LOGIN_TIME');

  // Start navigates after it has read the role and set the login time, so the navigation is what
  // to wait for before looking into the storage.
  const { navigated } = renderScreen(Start, { store: app.store });
  await vi.waitFor(() => expect(navigated.at(-1)).toMatchObject({ name: 'innerStackWithoutFinance' }));
  expect(await LocalStore.retrieveData('ROLE')).toBe('ruk_GR');
  expect(await LocalStore.retrieveData('LOGIN_TIME')).not.toBeNull();
});

// The second store plays the reopened application. It shares no state with the first, so the
// customer id can reach it only through what was kept outside that store.
it('goes on with a sign-up that the application was closed in, until its contracts are accepted', async () => {
  const app = await startTestStore();
  await becomeCustomer(app);
  const customerId = getRegistrationCustomerId(app.getState());
  const store = configureStore();
  wireServices(store);
  const { navigated, unmount } = renderScreen(Start, { store });
  await vi.waitFor(() => expect(navigated.at(-1)).toMatchObject({ routes: [{ name: 'Address' }] }));
  expect(getRegistrationCustomerId(store.getState())).toBe(customerId);
  unmount();

  // Ending the registration must also clear the customer that Start reads; otherwise the second
  // render would lead to Address again and not to the inner stack.
  store.dispatch(selfPurchaseAC.endRegistration());
  const next = renderScreen(Start, { store });
  await vi.waitFor(() => expect(next.navigated.at(-1)).toMatchObject({ name: 'innerStack' }));
});
