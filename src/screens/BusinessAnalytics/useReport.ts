import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { useHandler, useNewDay } from '@/components/hooks';
import { getProductId } from '@/store/selectorIndex';

/**
 * Asks for a report when a card shows, and again whenever the exchange or something else that it is about changes, or the day. A
 * refresh of the home screen clears the exchange for a moment: nothing is asked then, nor once the same one is back.
 */
export function useReport(about: readonly unknown[], load: (productId: string, isNewDay: boolean) => void) {
  const productId = useSelector(getProductId);
  const asked = useRef<readonly unknown[]>(undefined);
  const loadAnew = useHandler(() => {
    if (!productId) return;
    const now = [productId, ...about];
    if (asked.current?.every((value, index) => value === now[index])) return;
    asked.current = now;
    load(productId, false);
  });
  useNewDay(() => {
    if (productId && asked.current) load(productId, true);
  });
  // After each drawing: comparing costs nothing beside it.
  useEffect(loadAnew);
}
