import { useRef } from 'react';
import { toOnlyDigits } from '@/texts/format';

/**
 * What a field of whole roubles does on a change. Digits typed after a comma are kopecks: added to the roubles
 * they would make a hundredfold sum, 150 050 of 1500,50.
 */
export function useWholeRoubles(amount: string, onChange: (typed: string) => void) {
  /** The roubles that a comma was typed after. */
  const finished = useRef<string>(undefined);
  return (typed: string) => {
    const digits = toOnlyDigits(typed);
    const isAdded = digits.length === amount.length + 1 && digits.startsWith(amount);
    if (/[.,]$/.test(typed) && Number(amount) > 0) finished.current = amount;
    else if (!isAdded || finished.current !== amount) finished.current = undefined;
    if (finished.current === undefined) onChange(typed);
  };
}
