/*
 * Wraps the home screen in the work that has to start with it: hiding the splash, listening for
 * links, renewing the tabs, telling of a payment whose answer was lost, and starting push
 * notifications. Each task is an effect of its own that waits for its condition in the store or in
 * the navigation. What is drawn comes from WATS, and WhatsNew joins it once the verification is
 * closed.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { withAccountStatusNotification } from '@/blocks/AccountNotice';
import { READING_MS, ToastService } from '@/components';
import { useIsInFront } from '@/components/hooks';
import { NavigationService } from '@/navigation/NavigationService';
import { PushNotificationService } from '@/navigation/PushNotificationService';
import { hideSplash } from '@/platform/device/splash';
import { onLink } from '@/platform/links/links';
import { UnheardPayment } from '@/services/UnheardPayment';
import { renewTabs } from '@/store/auth/role';
import { getAccount, getIsVerifyOpen, getRights } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { getLinkTarget } from './getLinkTarget';
import { WATS } from './WATS';
import { WhatsNew } from './WhatsNew';

const PAYMENT = 'payment';

const handleDeepLink = (url: string | null) => {
  if (getLinkTarget(url) === PAYMENT) NavigationService.navigate(IScreensNames.PayMasterInit);
};

/** Whoever reloads the page while he pays would see the old balance, and pay again. */
async function tellOfUnheardPayment() {
  if (!(await UnheardPayment.takeFormer())) return;
  ToastService.getInstance().showError(texts.payMaster.lostAnswer, READING_MS);
}

/** The first screen after a sign-in, and the only one that takes links from outside. */
export const Dashboard = withAccountStatusNotification(function Dashboard() {
  const account = useSelector(getAccount);
  const isVerifyOpen = useSelector(getIsVerifyOpen);
  const rights = useSelector(getRights);
  const isInFront = useIsInFront();
  // A boolean, so that the effect for push notifications reruns when the account opens or closes,
  // not whenever the account object is replaced.
  const isOpen = Boolean(account && !account.isCanceled);

  useEffect(hideSplash, []);
  useEffect(() => onLink(handleDeepLink), []);

  // Rights that change behind another screen wait here until this one is in front. An empty array
  // is truthy, so losing every right renews the tabs too.
  useEffect(() => {
    if (isInFront && rights) renewTabs(rights);
  }, [isInFront, rights]);

  useEffect(() => {
    if (!isVerifyOpen) tellOfUnheardPayment();
  }, [isVerifyOpen]);

  useEffect(() => {
    if (isOpen) PushNotificationService.getInstance().init();
  }, [isOpen]);

  return (
    <>
      <WATS />
      {!isVerifyOpen && <WhatsNew />}
    </>
  );
});
