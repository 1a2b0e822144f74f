import type { Store } from 'redux';
import { deviceInfo } from '@/platform/device/deviceInfo';
import { appAC } from '@/store/actionCreatorIndex';
import type { RootState } from '@/store/state';
import { type EnvConfig, environments } from './environments';
import { IEnv } from './IEnv';
import { LocalStore } from './LocalStore';
import { Log } from './Log';

const toEnv = (name: string | null) => Object.values(IEnv).find((env) => env === name);

/** Knows the servers' addresses. The choice among them lives in the store and survives a restart. */
class ConfigServiceSingleton {
  private store?: Store<RootState>;

  setStore = (store: Store<RootState>) => {
    this.store = store;
  };

  init = async () => {
    // Sign-in requests name the device, so it must be known before the first of them.
    await deviceInfo.loadUniqueId().catch((error) => Log.message('The device has no id', error));
    const saved = await LocalStore.retrieveData('SELECTED_ENV', toEnv);
    this.dispatchEnv(saved || IEnv.prod);
  };

  setEnv = async (env: IEnv) => {
    await LocalStore.storeData('SELECTED_ENV', env);
    this.dispatchEnv(env);
  };

  /** Ask each time: the environment may change while the application runs. */
  getEnvConfig = (): EnvConfig => environments[this.getStore().getState().app.env];

  private dispatchEnv(env: IEnv) {
    this.getStore().dispatch(appAC.setEnv(env));
  }

  private getStore() {
    if (!this.store) throw new Error('The configuration is read before there is a store');
    return this.store;
  }
}

export const ConfigService = new ConfigServiceSingleton();
