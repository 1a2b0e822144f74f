import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { getProductId } from '../selectorIndex';

/**
 * Closes a form, or the page of an employee, a group or a call, for whoever has chosen another exchange than the one it
 * was opened for: it would offer that one's people and lists, and act there. While the account is read again none is
 * chosen.
 */
export function useOtherExchange(onClose: () => void) {
  const chosenId = useSelector(getProductId);
  const [ownId, setOwnId] = useState(chosenId);
  if (!ownId && chosenId) setOwnId(chosenId);
  const close = useHandler(onClose);
  useEffect(() => {
    if (ownId && chosenId && chosenId !== ownId) close();
  }, [ownId, chosenId, close]);
}
