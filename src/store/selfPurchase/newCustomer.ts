import type { BillingClient } from '@/server/operations/models';
import { LocalStore } from '@/services/LocalStore';

/** Who has signed up and hasn't accepted his contracts yet. Log-off forgets him with everything else. */
export const newCustomer = {
  keep: (client: BillingClient) => LocalStore.storeData('NEW_CUSTOMER', JSON.stringify(client)),
  read: (): Promise<BillingClient | '' | null> =>
    LocalStore.retrieveData('NEW_CUSTOMER', (text) => text && JSON.parse(text)),
  forget: () => LocalStore.removeData('NEW_CUSTOMER'),
};
