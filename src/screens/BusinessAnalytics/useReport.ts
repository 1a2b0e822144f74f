import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { getProductId } from '@/store/selectorIndex';

/**
 * Asks for a report when a card shows, and again whenever the exchange or something else that it is about changes. A
 * refresh of the home screen clears the exchange for a moment: nothing is asked then, nor once the same one is back.
 */
export function useReport(about: readonly unknown[], load: (productId: string) => void) {
  const productId = useSelector(getProductId);
  const asked = useRef<readonly unknown[]>(undefined);
  const loadAnew = useHandler(() => {
    if (!productId) return;
    const now = [productId, ...about];
    if (asked.current?.every((value, index) => value === now[index])) return;
    asked.current = now;
    load(productId);
  });
  // After each drawing: comparing costs nothing beside it.
  useEffect(loadAnew);
}
