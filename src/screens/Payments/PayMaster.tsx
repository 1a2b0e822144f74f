/*
 * Shows the gateway's payment page in a web view and waits for it to return to an address that
 * tells the outcome. The merchant must be there before the form can be made, so the page is drawn
 * inside WithMerchant. The first address with an outcome is reported to analytics and replaces
 * this screen with the result. Leaving the screen in whatever way asks for the balance again.
 */
import { useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { Page, Retry } from '@/components';
import { useHandler } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { WebPage } from '@/platform/links/webView';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent, TEventProp } from '@/services/analytics/events';
import { paymentsAC } from '@/store/actionCreatorIndex';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import type { GatewayPaymentType } from '@/texts/enums/payments';
import { getPaymentForm, isPaymentPage, paymentPage, paymentPages, toPaymentLink } from './gateway';
import { WithMerchant } from './WithMerchant';

const EVENTS: Record<GatewayPaymentType, readonly [paid: TEvent, failed: TEvent]> = {
  manual: [TEvent.TopUp_Card_Success, TEvent.TopUp_Card_Error],
  sbp: [TEvent.TopUp_SBP_Success, TEvent.TopUp_SBP_Error],
};

/** The gateway's page on which the user pays by card or by the system of fast payments. */
export function PayMaster({ navigation, route: { params } }: ScreenProps<'PayMaster'>) {
  const { paymentType } = params;
  const dispatch = useDispatch();
  // A ref changes at once, while a state would still show its old value to a second message that
  // comes before the next render.
  const hasEnded = useRef(false);

  // Whoever leaves the page may have paid: an old balance would make him pay again.
  const readBalance = useHandler(() => {
    dispatch(paymentsAC.autoPaymentSuccess());
  });
  // Returns the function without calling it, so the balance is read on leaving and not on opening.
  useEffect(() => readBalance, [readBalance]);

  // Two events are sent: a common one that carries the outcome as a property, then one for the way
  // of paying. A failed sbp payment gives TopUpSuccess with false, followed by TopUp_SBP_Error.
  const report = (isPaid: boolean) => {
    const [paid, failed] = EVENTS[paymentType];
    AnalyticsService.reportEvent(TEvent.TopUpSuccess, { [TEventProp.success]: isPaid });
    AnalyticsService.reportEvent(isPaid ? paid : failed);
  };

  // The gateway returns to one of the cabinet's two pages, and each is told twice.
  const follow = (address: string) => {
    if (hasEnded.current || !isPaymentPage(address)) return;
    const isPaid = address.includes('success');
    const hasFailed = address.includes('failure');
    // An address without an outcome must not end the payment, so the flag is set only after this
    // check.
    if (!(isPaid || hasFailed)) return;
    hasEnded.current = true;
    if (isPaid) report(true);
    if (hasFailed) report(false);
    // Replacing takes the gateway page out of the history, so going back from the result doesn't
    // open it again.
    navigation.replace(IScreensNames.PayMasterResult, { result: hasFailed ? 'failed' : 'success' });
  };

  return (
    <Page title={texts.payMaster.title} scrolls={false} isEndClear>
      <WithMerchant>
        {(merchant) => <PaymentPage payment={{ ...params, ...merchant }} onAddress={follow} />}
      </WithMerchant>
    </Page>
  );
}

interface PaymentPageProps {
  payment: Parameters<typeof getPaymentForm>[0];
  onAddress: (address: string) => void;
}

/**
 * Kept apart from the screen so that its state begins when the merchant is known. The form is made
 * on the first render and survives later ones, even if the payment passed in is a new object.
 */
function PaymentPage({ payment, onAddress }: PaymentPageProps) {
  // Another form would be another payment.
  const [form] = useState(() => getPaymentForm(payment));
  return (
    <WebPage
      url={paymentPage}
      form={form}
      title={texts.payMaster.title}
      onAddress={onAddress}
      toSystemLink={toPaymentLink}
      renderFailure={(retry) => <Retry onPress={retry} />}
      tellingPages={paymentPages}
    />
  );
}
