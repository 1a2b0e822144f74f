/*
 * Holds the amount and the remembered way to pay, and decides where the pay button leads. The
 * bound card is charged from here, the gateway ways open the gateway's screen, and without a
 * usable way the user is sent to choose one. The choice comes back through local storage, which is
 * read on mount and at each focus. Drawing is left to PayMasterInitView.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useHandler, useWholeNumber } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { LocalStore } from '@/services/LocalStore';
import { getIsRegistration } from '@/store/selectorIndex';
import { IScreensNames } from '@/texts/enumIndex';
import { EPaymentType } from '@/texts/enums/payments';
import { getReplaceAmount, isZero } from './amount';
import { PayMasterInitView } from './PayMasterInitView';
import { useBoundCardPayment } from './useBoundCardPayment';
import { useTopUpData } from './useTopUpData';

/** The key of the choice screen: a card bound from there returns to the amount. */
const CHOICE_KEY = 'PayMasterInit';

/** Tops the account up by an amount, the way it was done last time. */
export function PayMasterInit({ navigation, route: { params } }: ScreenProps<'PayMasterInit'>) {
  // An empty amount from the parameters becomes '0' as well, which is why this is not a check for
  // undefined alone.
  const [amount, setAmount] = useState(params?.amount || '0');
  // Null both before the storage has been read and when nothing is kept there; paying then leads
  // to the choice screen.
  const [paymentType, setPaymentType] = useState<EPaymentType | null>(null);
  const { load, card, isCardLoading, costs } = useTopUpData();
  const { pay, isPaying } = useBoundCardPayment(navigation);
  const isRegistration = useSelector(getIsRegistration);

  // The choice screen keeps the way that the user pays with from now on.
  const readPaymentType = useHandler(async () =>
    setPaymentType((await LocalStore.retrieveData('PAYMENT_TYPE')) as EPaymentType | null),
  );
  // The screen stays mounted under the choice screen, so reading on mount alone would miss a new
  // choice. The returned function removes the listener.
  useEffect(() => {
    readPaymentType();
    return navigation.addListener('focus', readPaymentType);
  }, [navigation, readPaymentType]);

  // A busy phone tells of several digits before it draws the first.
  const changeAmount = useWholeNumber(amount, (typed) =>
    setAmount((shown) => getReplaceAmount(typed, shown)),
  );

  // Without a chosen way the parameter is left out altogether, so the choice screen gets no way to
  // mark. The amount goes along in both cases.
  const choose = (chosen?: EPaymentType | null) =>
    navigation.navigate(
      IScreensNames.PayMasterType,
      chosen ? { amount, paymentType: chosen } : { amount },
      CHOICE_KEY,
    );

  const goForward = () => {
    // Stops a zero amount and a second press while the bound card is being charged.
    if (isZero(amount) || isPaying) return;
    // The card may still arrive, so the press is ignored instead of sending the user to choose
    // another way. A card already known can be charged during a reload.
    if (paymentType === EPaymentType.auto && !card && isCardLoading) return;
    // Placed after the checks, so ignored presses aren't counted.
    AnalyticsService.reportEvent(TEvent.TopUp_Pay);
    switch (paymentType) {
      case EPaymentType.native:
        return;
      case EPaymentType.auto:
        // The remembered way is the bound card, but it may have been removed since; then a new
        // choice is needed.
        return card ? pay(amount) : choose();
      case EPaymentType.manual:
      case EPaymentType.sbp:
        return navigation.navigate(IScreensNames.PayMaster, { amount, paymentType });
      default:
        // Has no effect at run time. It makes the type check fail if a new payment type is added
        // without a case of its own above.
        paymentType satisfies EPaymentType.reRoll | null;
        choose();
    }
  };

  return (
    <PayMasterInitView
      amount={amount}
      onChangeAmount={changeAmount}
      onChooseAmount={setAmount}
      paymentType={paymentType}
      card={card}
      costs={costs}
      hasCosts={!isRegistration}
      isBusy={isPaying || isCardLoading}
      onRefresh={() => {
        // The remembered way is read again too, because load covers just the card and the costs.
        load();
        readPaymentType();
      }}
      onChangeType={() => {
        AnalyticsService.reportEvent(TEvent.TopUp_Change);
        choose(paymentType);
      }}
      onPay={goForward}
      onOpenAutoPayment={() => navigation.navigate(IScreensNames.AutoPaymentDetail)}
    />
  );
}
