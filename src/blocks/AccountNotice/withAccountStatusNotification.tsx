import type { ComponentType } from 'react';
import { useSelector } from 'react-redux';
import { getAccount } from '@/store/selectorIndex';
import { FullScreenNotification } from './FullScreenNotification';

/** Shows in place of a tab's first screen that the account is closed. */
export const withAccountStatusNotification = <Props extends object>(Screen: ComponentType<Props>) =>
  function ScreenOfOpenAccount(props: Props) {
    const account = useSelector(getAccount);
    return account?.isCanceled ? <FullScreenNotification type="closed" /> : <Screen {...props} />;
  };
