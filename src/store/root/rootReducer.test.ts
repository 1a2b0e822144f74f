import { describe, expect, it } from 'vitest';
import { ILoaderName, incomingRecalls, Loader } from '@/server/loaders';
import type { Product } from '@/server/operations/models';
import { IEnv } from '@/services/IEnv';
import { stateWith } from '@/testing/stateWith';
import * as creators from '../actionCreatorIndex';
import * as types from '../actionTypeIndex';
import { setSearchPhrase } from '../feature/employeesSlice';
import { toggleNotificationSound } from '../feature/notificationSlice';
import { initialState } from './initialState';
import { rootReducer } from './rootReducer';

const { appAC, authAC, graphAPIAC, productAC } = creators;

const product: Product = { id: '7', name: 'Офис', status: 'ACTIVE', brand: 'RIZO1' };

describe('the action types', () => {
  it('never name two things, but for the callback that the voice mail shares with the history', () => {
    const names = Object.values(types).flatMap((enumeration) => Object.values(enumeration));
    const twice = names.filter((name, index) => names.indexOf(name) !== index);

    expect(twice).toEqual([
      'PlaceCallbackRequestStart',
      'InitFormPlaceCallbackRequest',
      'SaveFormPlaceCallbackRequest',
      'GetCallbackServiceStatusStart',
    ]);
  });
});

describe('a log-off', () => {
  it.each([authAC.logoffSuccess(), authAC.logoffError()])(
    'leaves only what belongs to the device: $type',
    (end) => {
      const used = [
        appAC.setEnv(IEnv.dev),
        appAC.setPushToken({ token: 'device' }),
        productAC.setProduct(product),
        graphAPIAC.loaderStart({ loader: new Loader(ILoaderName.Costs) }),
        graphAPIAC.graphAPISuccess({ roles: [{ id: '1', name: 'Администратор' }] }),
        setSearchPhrase('Иван'),
        toggleNotificationSound(true),
        authAC.setToken({ data: { auth_token: 'secret' } }),
      ].reduce(rootReducer, undefined as never);

      const after = rootReducer(used, end);

      const fresh = rootReducer(undefined, { type: 'nothing' });
      expect(after).toEqual({
        ...fresh,
        app: used.app,
        auth: { ...fresh.auth, data: {}, error: {}, currentState: after.auth.currentState },
      });
      expect(after.app).toMatchObject({ env: 'dev', pushToken: 'device' });
      expect(after.history).not.toBe(initialState.history);
    },
  );
});

it('gives back the very same state when an action concerns nobody', () => {
  const state = rootReducer(undefined, { type: 'nothing' });

  expect(rootReducer(state, { type: 'anotherThing' })).toBe(state);
});

it('keeps the figures of an exchange while its account is read anew, but not for another one', () => {
  const calls = { callMonitoringResult: { data: [] } };
  const incomingRecallsData = { incomingRecallsResult: { data: [] } };
  const state = rootReducer(
    stateWith({ calls, incomingRecallsData }, { product: { product } }),
    graphAPIAC.loaderSuccess({ loader: incomingRecalls }),
  );
  const choose = (...products: (Product | null)[]) => {
    const { data, loaders } = products.map(productAC.setProduct).reduce(rootReducer, state).graphAPI;
    const recalls = loaders?.[incomingRecalls.key]?.state;
    return [data.calls, data.incomingRecallsData.incomingRecallsResult.data, recalls];
  };
  const other = { ...product, id: '8' };

  expect(choose(null, product)).toEqual([calls, [], 'success']);
  expect([choose(other), choose(null, other)]).toEqual([
    [null, undefined, undefined],
    [null, undefined, undefined],
  ]);
});
