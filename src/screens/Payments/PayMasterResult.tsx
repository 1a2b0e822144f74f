/*
 * Turns the outcome of a payment into a result page. Whether the payment succeeded and whether the
 * user is still signing up decide the texts, most of the footer and the step behind the page's
 * back button, which the phone's key shares only after a success. The card information only
 * decides whether automatic payment is offered as well.
 */
import { useDispatch, useSelector } from 'react-redux';
import { IButtonType, ResultPage, VeltoButton } from '@/components';
import { useAndroidBackButton } from '@/components/hooks';
import { TImage } from '@/components/images';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { accountAC } from '@/store/actionCreatorIndex';
import { getCardInfo, getIsRegistration } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';

const { payMaster, global } = texts;

/** Tells how a top-up ended, and leads on: somebody who is signing up has more to do. */
export function PayMasterResult({ navigation, route: { params } }: ScreenProps<'PayMasterResult'>) {
  const dispatch = useDispatch();
  const isRegistration = useSelector(getIsRegistration);
  const hasAutoPayment = Boolean(useSelector(getCardInfo)?.active);
  const isPaid = params.result === 'success';

  // While signing up it goes one screen back. Otherwise the account is requested anew, so that the
  // balance can show the payment, and the stack is emptied down to its first screen.
  const close = () => {
    if (isRegistration) return navigation.goBack();
    dispatch(accountAC.receiveAccountStart());
    navigation.popToTop();
  };
  // A reset leaves nothing beneath Address, so a paid sum can't be reached again; navigate keeps
  // the payment there for another try.
  const goOn = () => {
    if (isPaid) navigation.reset({ name: IScreensNames.Address });
    else navigation.navigate(IScreensNames.Address);
  };
  // Whoever has paid must not come back to the payment by a slip.
  const leave = isPaid && isRegistration ? goOn : close;
  // When the second argument is false, the key isn't taken over and keeps its usual way back to
  // the payment, which may be repeated.
  useAndroidBackButton(leave, isPaid);
  const goToAutoPayment = () => {
    AnalyticsService.reportEvent(TEvent.TopUpSuccess_Autopay);
    navigation.navigate(IScreensNames.MyCards);
  };

  return (
    <ResultPage
      title={payMaster.title}
      backButtonAction={leave}
      image={isPaid ? TImage.ic_success : TImage.ic_warning}
      result={isPaid ? payMaster.success : payMaster.failure}
      details={isPaid ? isRegistration && payMaster.successPaymentRegistration : payMaster.failureDescription}
      footer={
        <>
          {isPaid && <VeltoButton title={isRegistration ? global.continue : global.close} onPress={leave} />}
          {!isPaid && <VeltoButton title={payMaster.retry} onPress={navigation.goBack} />}
          {!isPaid && isRegistration && (
            <VeltoButton type={IButtonType.empty} title={payMaster.later} onPress={goOn} />
          )}
          {!hasAutoPayment && (
            <VeltoButton type={IButtonType.empty} title={payMaster.subscribe} onPress={goToAutoPayment} />
          )}
        </>
      }
    />
  );
}
