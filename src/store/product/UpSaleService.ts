import type { Store } from 'redux';
import type { SpeechServices } from '@/server/operations/models';
import type { RootState } from '../state';
import { findOption, isSubscribed, type Option } from './options';
import { getCurrentProductInfo } from './selectors';

/**
 * Tells epics and request builders which paid options the selected product has. Components ask `usePaidOption`, which
 * draws them again when something is bought.
 */
class UpSale {
  private store?: Store<RootState>;

  setStore = (store: Store<RootState>) => {
    this.store = store;
  };

  /** Nothing until the information about the selected product has come. */
  getInfo = () => getCurrentProductInfo(this.state());

  /** An empty record when the product lacks the service. */
  getService = (code: string): Option => findOption(this.getInfo(), code);

  getSpeechToTextService = (): SpeechServices =>
    this.state().graphAPI.data.getSpeechToTextServiceState?.speechAnltService ?? {};

  isSubscribed = isSubscribed;

  private state = (): RootState => {
    if (!this.store) {
      throw new Error('Store do not set in UpsaleService');
    }
    return this.store.getState();
  };
}

export const UpSaleService = new UpSale();
