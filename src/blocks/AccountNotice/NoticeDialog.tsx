import { type ComponentProps, useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { appAC } from '@/store/actionCreatorIndex';
import { getAccount } from '@/store/selectorIndex';
import { FullScreenNotification } from './FullScreenNotification';

type NoticeDialogProps = Pick<
  ComponentProps<typeof FullScreenNotification>,
  'type' | 'isVisible' | 'onRequestClose'
> & {
  /** Whether it no longer holds, for what only the page can tell. */
  isOver?: boolean;
};

/**
 * The notice as a card over the page that it is about, which stays in sight. Somebody may have paid or bought the plan
 * meanwhile: what it judges by is read again, and it closes when it no longer holds.
 */
export function NoticeDialog({ isOver = false, ...notice }: NoticeDialogProps) {
  const { type, isVisible = false, onRequestClose } = notice;
  const dispatch = useDispatch();
  const account = useSelector(getAccount);
  const isPaid = type.startsWith('block') && account?.isInsufficientFunds === false;

  useEffect(() => {
    if (isVisible) dispatch(appAC.sheetInFront(['account', 'productInfo']));
  }, [isVisible, dispatch]);

  const close = useHandler(() => onRequestClose?.());
  const isDone = isVisible && (isOver || isPaid);
  useEffect(() => {
    if (isDone) close();
  }, [isDone, close]);

  return <FullScreenNotification isModal transparent headerHide {...notice} />;
}
