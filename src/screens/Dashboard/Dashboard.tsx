import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { withAccountStatusNotification } from '@/blocks/AccountNotice';
import { PushNotificationService } from '@/navigation/PushNotificationService';
import { hideSplash } from '@/platform/splash';
import { getAccount } from '@/store/selectorIndex';
import { WATS } from './WATS';

/** The first screen after a sign-in. */
export const Dashboard = withAccountStatusNotification(function Dashboard() {
  const account = useSelector(getAccount);
  const isOpen = Boolean(account && !account.isCanceled);

  useEffect(hideSplash, []);

  useEffect(() => {
    if (isOpen) PushNotificationService.getInstance().init();
  }, [isOpen]);

  return <WATS />;
});
