import { LocalStore } from './LocalStore';

/** This run will still hear how its own payment ends. */
let isOwn = false;

const forget = () => LocalStore.removeData('UNHEARD_PAYMENT');

let ending: ReturnType<typeof setTimeout> | undefined;

/** A payment whose answer hasn't come yet. It outlives a reloaded page, and an application that the phone has closed. */
export const UnheardPayment = {
  begin: () => {
    isOwn = true;
    // The end of the payment before must not take this one along.
    clearTimeout(ending);
    return LocalStore.storeData('UNHEARD_PAYMENT', 'yes');
  },
  end: (milliseconds: number) => {
    ending = setTimeout(forget, milliseconds);
  },
  /** Tells once that an earlier run has left one. */
  takeFormer: async (): Promise<boolean> => {
    if (isOwn || !(await LocalStore.retrieveData('UNHEARD_PAYMENT'))) return false;
    await forget();
    return true;
  },
};
