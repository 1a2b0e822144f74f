/*
 * Checks which servers the application starts with and that a choice outlives a restart. A
 * variable run through the real root reducer stands in for the store, so a test can reset the
 * state while the stored choice remains.
 */
import type { Store } from 'redux';
import { beforeEach, expect, it } from 'vitest';
import { appAC } from '@/store/actionCreatorIndex';
import { rootReducer } from '@/store/root/rootReducer';
import type { RootState } from '@/store/state';
import { ConfigService } from './ConfigService';
import { Device } from './Device';
import { IEnv } from './IEnv';
import { LocalStore } from './LocalStore';

let state = {} as RootState;
const store = {
  getState: () => state,
  dispatch: (action: ReturnType<typeof appAC.setEnv>) => {
    state = rootReducer(state, action);
    return action;
  },
};

beforeEach(() => {
  // Starts away from production, so that arriving there proves that init has dispatched.
  state = rootReducer(undefined, appAC.setEnv(IEnv.dev));
  ConfigService.setStore(store as unknown as Store<RootState>);
});

// Names are compared by exact value: capitals do not match, nor does a name that every object
// inherits.
it.each([null, 'PROD', 'toString'])(
  'starts with the production servers when "%s" is stored',
  async (saved) => {
    if (saved) await LocalStore.storeData('SELECTED_ENV', saved);
    await ConfigService.init();
    expect(state.app.env).toBe(IEnv.prod);
  },
);

it('keeps the chosen servers for the next start', async () => {
  await ConfigService.setEnv(IEnv.pres);
  expect(state.app.env).toBe(IEnv.pres);
  // Plays the restart: from here only storage still knows the choice.
  state = rootReducer(undefined, appAC.setEnv(IEnv.prod));
  await ConfigService.init();
  expect(state.app.env).toBe(IEnv.pres);
});

it('knows the device by the time the first request leaves', async () => {
  await ConfigService.init();
  // The id is put together at each reading, so it includes the unique part that init has loaded, a
  // random UUID.
  expect(Device.id).toMatch(
    /^Browser_.+_Android_[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/,
  );
});
