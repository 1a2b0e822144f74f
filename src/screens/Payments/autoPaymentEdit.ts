import { ILoaderName, Loader } from '@/server/loaders';
import { paymentsAC } from '@/store/actionCreatorIndex';
import { isSuccessful } from '@/store/requests/isSuccessful';
import type { Recognition } from '@/store/requests/recognise';
import { getCardInfo } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';

/** Whatever changes the automatic payment goes this way. */
export const editAutoPaymentLoader = new Loader(ILoaderName.EditAutoPayment);

/** How it shows that it was switched, when the answer gets lost. */
export const switchRecognition: Recognition = {
  read: paymentsAC.loadAutoPaymentCardInfoStart,
  loader: new Loader(ILoaderName.PaymentCardInfo),
  marks: (state) => [Boolean(getCardInfo(state)?.active)],
};

/** Whether it was switched on or off. */
export const isStatusChanged = ({ graphAPI }: RootState) =>
  isSuccessful(graphAPI.data.autoPaymentChangeStatus);

/** Whether its sums were taken over, too. */
export const isEdited = (state: RootState) =>
  isSuccessful(state.graphAPI.data.autoPaymentPay) && isStatusChanged(state);
