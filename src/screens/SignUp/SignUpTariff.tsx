/*
 * Connects the offer to the store: it reads the plan, registers the customer with it and goes on
 * to the Intro screen. SignUpTariffView does the drawing and calls submit, which either sends the
 * request or, after an earlier success, only navigates.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { registerCustomerLoader } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { selfPurchaseAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import { getPlan } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { SignUpTariffView } from './SignUpTariffView';

/** The offered plan with its minutes. Taking them makes the customer. */
export function SignUpTariff({ navigation, route: { params } }: ScreenProps<'SignUpTariff'>) {
  const plan = useSelector(getPlan);
  // Lasts as long as this screen stays mounted, and keeps a lead from being registered again after
  // a success.
  const [isCustomer, setIsCustomer] = useState(false);

  const goOn = () => navigation.navigate(IScreensNames.Intro);
  const { send, isSending } = useSend({
    loader: registerCustomerLoader,
    onDone: () => {
      setIsCustomer(true);
      goOn();
    },
    failedText: texts.payments.addCardErrorMessage,
  });

  const submit = () => {
    // The store may hold no plan yet, and a second press during a request must not send another.
    if (!plan || isSending) return;
    AnalyticsService.reportEvent(TEvent.SP_Choice_Tariff);
    // Who comes back from the next step is a customer already.
    if (isCustomer) goOn();
    else send(selfPurchaseAC.registerCustomerStart({ leadId: params.leadId, planId: plan.planInfo.planId }));
  };

  return <SignUpTariffView plan={plan} isSending={isSending} onSubmit={submit} />;
}
