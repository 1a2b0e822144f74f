import { ILoaderName, Loader } from '@/server/loaders';
import type { PaymentCard } from '@/server/operations/models';
import { paymentsAC } from '@/store/actionCreatorIndex';
import { isSuccessful } from '@/store/requests/isSuccessful';
import { changedFields, isSame } from '@/store/requests/layOver';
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

/** The same for typed sums, with which it is switched on. */
export const sumsRecognition: Recognition = {
  ...switchRecognition,
  marks: (state, { payload: { opened, cardInfo } }) => {
    const card = getCardInfo(state);
    const isSaved = (name: keyof PaymentCard) => isSame(card?.[name], cardInfo[name]);
    return [isSaved('active') && changedFields<PaymentCard>(opened, cardInfo).every(isSaved)];
  },
};

/** Whether it was switched on or off. */
export const isStatusChanged = ({ graphAPI }: RootState) =>
  isSuccessful(graphAPI.data.autoPaymentChangeStatus);

/** Whether its sums were taken over, too. */
export const isEdited = (state: RootState) =>
  isSuccessful(state.graphAPI.data.autoPaymentPay) && isStatusChanged(state);
