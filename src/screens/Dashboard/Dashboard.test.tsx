// @vitest-environment jsdom
import { act } from '@testing-library/react';
import { expect, it } from 'vitest';
import { abonentAC } from '@/store/actionCreatorIndex';
import { getRights } from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { openProduct } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { Dashboard } from './Dashboard';

it('opens the tabs anew when a right was taken elsewhere, once the home screen is in front', async () => {
  const app = await startTestStore();
  await openProduct(app);
  const { navigated, leave, comeBack } = renderScreen(Dashboard, { store: app.store });
  // The name in the latest navigation operation, or false where that operation has none.
  const getTabs = () => navigated.map((operation) => 'name' in operation && operation.name).at(-1);
  leave();
  // Rights are taken away while another screen is in front. An empty list still counts as known
  // rights, so the tabs do have to change, but not yet.
  app.operator.faults.set({ on: 'abonent', result: { id: '1', permissions: [] } });
  act(() => app.dispatch(abonentAC.getAbonent()));
  await app.until((state) => getRights(state)?.length === 0);
  expect(getTabs()).not.toBe('innerStackWithoutFinance');
  // Being in front again reruns the effect in Dashboard, which now renews the tabs by the rights
  // that arrived meanwhile.
  comeBack();
  expect(getTabs()).toBe('innerStackWithoutFinance');
});
