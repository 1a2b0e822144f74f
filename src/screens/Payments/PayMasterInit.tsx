import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useHandler, useWholeNumber } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { LocalStore } from '@/services/LocalStore';
import { getIsRegistration, getPaymentCosts } from '@/store/selectorIndex';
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
  const [amount, setAmount] = useState(params?.amount || '0');
  const [paymentType, setPaymentType] = useState<string | null>(null);
  const { load, card, isCardLoading } = useTopUpData();
  const { pay, isPaying } = useBoundCardPayment(navigation);
  const costs = useSelector(getPaymentCosts);
  const isRegistration = useSelector(getIsRegistration);

  // The choice screen keeps the way that the user pays with from now on.
  const readPaymentType = useHandler(async () =>
    setPaymentType(await LocalStore.retrieveData('PAYMENT_TYPE')),
  );
  useEffect(() => {
    readPaymentType();
    return navigation.addListener('focus', readPaymentType);
  }, [navigation, readPaymentType]);

  const changeAmount = useWholeNumber(amount, (typed) => setAmount(getReplaceAmount(typed)));

  const choose = (chosen?: EPaymentType) =>
    navigation.navigate(
      IScreensNames.PayMasterType,
      chosen ? { amount, paymentType: chosen } : { amount },
      CHOICE_KEY,
    );

  const goForward = () => {
    if (isZero(amount) || isPaying) return;
    if (paymentType === EPaymentType.auto && !card && isCardLoading) return;
    AnalyticsService.reportEvent(TEvent.TopUp_Pay);
    if (paymentType === EPaymentType.native) return;
    if (paymentType === EPaymentType.auto && card) pay(amount);
    else if (paymentType === EPaymentType.manual || paymentType === EPaymentType.sbp) {
      navigation.navigate(IScreensNames.PayMaster, { amount, paymentType });
    } else choose();
  };

  return (
    <PayMasterInitView
      amount={amount}
      onChangeAmount={changeAmount}
      paymentType={paymentType}
      card={card}
      costs={costs}
      hasCosts={!isRegistration}
      isBusy={isPaying || isCardLoading}
      onRefresh={() => {
        load();
        readPaymentType();
      }}
      onChangeType={() => {
        AnalyticsService.reportEvent(TEvent.TopUp_Change);
        choose(paymentType as EPaymentType);
      }}
      onPay={goForward}
      onOpenAutoPayment={() => navigation.navigate(IScreensNames.AutoPaymentDetail)}
    />
  );
}
