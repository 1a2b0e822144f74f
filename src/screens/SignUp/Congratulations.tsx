/*
 * Works out what the new customer owes and, if he chose a number, has it added before he goes on
 * to pay or to enter his address. Both buttons of the view lead to one handler, which either sends
 * the request or navigates at once. That the number has been added is kept in the route
 * parameters, so the screen still knows it when he comes back from paying.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { ToastService } from '@/components';
import { useAndroidBackButton } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { addDidNumbersLoader } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { selfPurchaseAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import { getPlan, getRegistrationIndividualStep2, getRegistrationProductId } from '@/store/selectorIndex';
import { IScreensNames } from '@/texts/enumIndex';
import { addAmounts } from '@/texts/format';
import { CongratulationsView, type Payment } from './CongratulationsView';

/** What the new customer will pay, now or later. The chosen number becomes his before he goes on. */
export function Congratulations({ navigation, route: { params } }: ScreenProps<'Congratulations'>) {
  const chosen = params?.params;
  const isAdded = Boolean(params?.isAdded);
  const plan = useSelector(getPlan);
  const productId = useSelector(getRegistrationProductId) ?? '';
  const leadId = useSelector(getRegistrationIndividualStep2)?.leadId ?? '';
  // Remembers which button started the request, for the callback that runs after it and for the
  // button that shows progress.
  const [payment, setPayment] = useState<Payment>('now');
  const [isInDoubt, setIsInDoubt] = useState(false);

  const planFee = plan?.planInfo.planFee ?? 0;
  const tariffFee = plan?.tariffInfo.tariffFee ?? 0;
  // The fee for adding the number is paid once and stays out of the monthly sum. With 500 for the
  // plan, 300 for the tariff, 100 for the number and 200 for adding it, the month costs 900 and
  // the amount is "1100".
  const monthlyFee = addAmounts(planFee, tariffFee, chosen?.numberFee);
  const amount = String(addAmounts(monthlyFee, chosen?.addNumberFee));

  const goToAddress = () => navigation.reset({ name: IScreensNames.Address });
  const { send, isSending } = useSend({
    loader: addDidNumbersLoader,
    onDone: () => {
      if (payment === 'later') return goToAddress();
      // From here on another choice would buy a second number.
      navigation.reset(
        { name: IScreensNames.Congratulations, params: { ...params, isAdded: true } },
        { name: IScreensNames.PayMasterInit, params: { amount } },
      );
    },
    // A first lost answer sets the doubt and a second one in a row lifts it. A failure that was
    // answered lifts it too, since the outcome is then known.
    onFailed: (_error, isAnswerLost) => {
      // A lost answer may have been a yes: the same number is asked for once more before another can be chosen.
      setIsInDoubt(isAnswerLost && !isInDoubt);
      ToastService.getInstance().showError();
    },
  });
  const canGoBack = !isAdded && !isSending && !isInDoubt;
  // Returning true swallows the Android back press while the second argument holds.
  useAndroidBackButton(() => true, isSending || isInDoubt);

  const goOn = (chosenPayment: Payment) => {
    if (chosen && !isAdded) {
      setPayment(chosenPayment);
      send(selfPurchaseAC.addDidNumbers({ productId, didNumbers: chosen.didNumber, leadId }));
    } else if (chosenPayment === 'later') {
      AnalyticsService.reportEvent(TEvent.SP_Pay_Late);
      goToAddress();
    } else {
      AnalyticsService.reportEvent(TEvent.SP_Pay);
      navigation.navigate(IScreensNames.PayMasterInit, { amount });
    }
  };

  return (
    <CongratulationsView
      plan={plan}
      monthlyFee={monthlyFee}
      total={amount}
      chosen={chosen}
      canGoBack={canGoBack}
      sending={isSending ? payment : undefined}
      onPay={goOn}
    />
  );
}
