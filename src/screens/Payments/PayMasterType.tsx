/*
 * Lets the user pick a way of paying for a sum fixed by the route, then acts on the pick: the
 * bound card is charged from here, manual and sbp go on to PayMaster, reRoll to MyCards. The
 * choice lives in state here, but the view decides which way is really in force and hands that one
 * to goForward. Two guards there keep a quick second press from doing it all twice.
 */
import { useRef, useState } from 'react';
import { useHandler } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { LocalStore } from '@/services/LocalStore';
import { IScreensNames } from '@/texts/enumIndex';
import { EPaymentType } from '@/texts/enums/payments';
import { isZero } from './amount';
import { PayMasterTypeView } from './PayMasterTypeView';
import { useBoundCardPayment } from './useBoundCardPayment';
import { useTopUpData } from './useTopUpData';

const MY_CARD_KEY = 'PayMasterType';

const EVENTS: Record<EPaymentType, TEvent | undefined> = {
  auto: TEvent.TopUp_Card,
  reRoll: TEvent.TopUp_Autopay,
  manual: TEvent.TopUp_AnotherCard,
  sbp: TEvent.TopUp_SBP,
  native: undefined,
};

/** Chooses how to pay the amount, and pays it. The next top-up begins with the same way. */
export function PayMasterType({ navigation, route: { key, params } }: ScreenProps<'PayMasterType'>) {
  const { amount } = params;
  const [chosen, setChosen] = useState(params.paymentType);
  const { load, card, isCardLoading } = useTopUpData();
  const { pay, isPaying } = useBoundCardPayment(navigation);
  // A ref changes at once, so a second press is stopped while the choice is still being stored;
  // state would only tell after the next render.
  const isLeaving = useRef(false);

  const goForward = useHandler(async (paymentType: EPaymentType) => {
    if (isZero(amount) || isPaying || isLeaving.current) return;
    isLeaving.current = true;
    AnalyticsService.reportEvent(TEvent.TopUp_Pay);
    // Choosing reRoll pays nothing here, so the way stored earlier stays.
    if (paymentType !== EPaymentType.reRoll) await LocalStore.storeData('PAYMENT_TYPE', paymentType);
    // This screen stays beneath the next one, so the guard is lifted for whoever comes back and
    // presses again.
    isLeaving.current = false;

    const event = EVENTS[paymentType];
    if (event) AnalyticsService.reportEvent(event);
    switch (paymentType) {
      case EPaymentType.auto:
        return pay(amount);
      case EPaymentType.reRoll:
        return navigation.navigate(IScreensNames.MyCards, undefined, MY_CARD_KEY);
      case EPaymentType.manual:
      case EPaymentType.sbp:
        return navigation.navigate(IScreensNames.PayMaster, { amount, paymentType });
      default:
        paymentType satisfies EPaymentType.native;
    }
  });

  return (
    <PayMasterTypeView
      amount={amount}
      chosen={chosen}
      onChoose={setChosen}
      card={card}
      isCardLoading={isCardLoading}
      isPaying={isPaying}
      onRefresh={load}
      onPay={goForward}
      // Once a card is bound there, this screen closes, too: the amount waits below with the new card.
      onOpenMyCards={() => navigation.navigate(IScreensNames.MyCards, { goScreenWhenSuccess: key })}
    />
  );
}
