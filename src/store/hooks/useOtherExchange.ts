import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { getProductId } from '../selectorIndex';

/**
 * Closes a form, an employee or a group for whoever has chosen another exchange than the one it was opened for: it
 * would offer that one's employees, groups and melodies. While the account is read again none is chosen.
 */
export function useOtherExchange(onClose: () => void) {
  const chosenId = useSelector(getProductId);
  const [ownId] = useState(chosenId);
  const close = useHandler(onClose);
  useEffect(() => {
    if (ownId && chosenId && chosenId !== ownId) close();
  }, [ownId, chosenId, close]);
}
