import { LocalStore } from './LocalStore';

/** This run will still hear how its own payment ends. */
let isOwn = false;

const end = () => LocalStore.removeData('UNHEARD_PAYMENT');

/** A payment whose answer hasn't come yet. It outlives a reloaded page, and an application that the phone has closed. */
export const UnheardPayment = {
  begin: () => {
    isOwn = true;
    return LocalStore.storeData('UNHEARD_PAYMENT', 'yes');
  },
  end,
  /** Tells once that an earlier run has left one. */
  takeFormer: async (): Promise<boolean> => {
    if (isOwn || !(await LocalStore.retrieveData('UNHEARD_PAYMENT'))) return false;
    await end();
    return true;
  },
};
