import { vi } from 'vitest';
import { accountAC } from '@/store/actionCreatorIndex';
import { getGroupsList, getLoadersRequestState, getProductId } from '@/store/selectorIndex';
import type { startTestStore } from './startTestStore';

type App = Awaited<ReturnType<typeof startTestStore>>;

/** Signs in and waits until all that belongs to the account's first product is there. */
export async function openProduct(app: App, login?: string): Promise<string> {
  await app.signIn(login);
  app.dispatch(accountAC.receiveAccountStart());
  await app.until(
    (state) =>
      getGroupsList(state).length > 0 &&
      getLoadersRequestState(state, ['ProductInfo', 'AniNumbers', 'planInfo']) === 'success',
  );
  return getProductId(app.getState()) ?? '';
}

/** The documents that reach the operator from now on. */
export function watchRequests({ operator }: App) {
  const handle = vi.spyOn(operator, 'handle');
  return (field: string): string[] =>
    handle.mock.calls
      .map(([{ body }]) => String(body))
      .filter((body) => new RegExp(`\\b${field}\\b`).test(body))
      .map((body) => JSON.parse(body).query);
}
