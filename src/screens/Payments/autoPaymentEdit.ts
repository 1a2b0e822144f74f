import { ILoaderName, Loader } from '@/server/loaders';
import { isSuccessful } from '@/store/requests/isSuccessful';
import type { RootState } from '@/store/state';

/** Whatever changes the automatic payment goes this way. */
export const editAutoPaymentLoader = new Loader(ILoaderName.EditAutoPayment);

/** Whether it was switched on or off. */
export const isStatusChanged = ({ graphAPI }: RootState) =>
  isSuccessful(graphAPI.data.autoPaymentChangeStatus);

/** Whether its sums were taken over, too. */
export const isEdited = (state: RootState) =>
  isSuccessful(state.graphAPI.data.autoPaymentPay) && isStatusChanged(state);
