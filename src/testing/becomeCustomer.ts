/*
 * Dispatches the sign-up actions in order and waits on the state between them, because later steps
 * use what earlier answers left there. The lead's id is returned whether or not the customer is
 * created.
 */
import { selfPurchaseAC } from '@/store/actionCreatorIndex';
import {
  getIsRegistration,
  getPlan,
  getRegistrationIndividualStep1Delay,
  getRegistrationIndividualStep2,
} from '@/store/selectorIndex';
import type { startTestStore } from './startTestStore';

/** Walks a store through the sign-up, up to the new customer or only to the offered plan. */
export async function becomeCustomer(app: Awaited<ReturnType<typeof startTestStore>>, isCreated = true) {
  const phone = '+79991234530';
  app.dispatch(
    selfPurchaseAC.registrationIndividualStep1Start({ name: 'Иван', phone, email: 'ivan@example.ru' }),
  );
  // The code isn't sent until the state shows the first step's delay.
  await app.until((state) => getRegistrationIndividualStep1Delay(state) === 30);
  app.dispatch(selfPurchaseAC.registrationIndividualStep2Start({ code: '1234', phone }));
  app.dispatch(selfPurchaseAC.getListAvailablePlansStart());
  // The two requests are sent together and may be answered in either order, so both results are
  // awaited.
  await app.until((state) => getRegistrationIndividualStep2(state)?.leadId && getPlan(state));

  const leadId = getRegistrationIndividualStep2(app.getState())?.leadId ?? '';
  if (isCreated) {
    const planId = getPlan(app.getState())?.planInfo.planId ?? '';
    app.dispatch(selfPurchaseAC.registerCustomerStart({ leadId, planId }));
    // Without this wait the caller would go on before the registration is done.
    await app.until(getIsRegistration);
  }
  return leadId;
}
