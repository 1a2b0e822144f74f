import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { getAccount } from '@/store/selectorIndex';

/** Tells by how much the balance has grown or fallen while the page was open. */
export function useBalanceMove(onMove: (difference: number) => void) {
  const balance = useSelector(getAccount)?.balance;
  const known = useRef(balance);
  const tell = useHandler(onMove);
  useEffect(() => {
    if (balance === undefined) return;
    if (known.current !== undefined && known.current !== balance) tell(balance - known.current);
    known.current = balance;
  }, [balance, tell]);
}
