import { useRef } from 'react';
import { toOnlyDigits } from '@/texts/format';

/**
 * What a field of whole numbers does on a change. Digits typed after a comma are a fraction, kopecks mostly: added
 * to the number they would make a hundredfold sum, 150 050 of 1500,50.
 */
export function useWholeNumber(value: string, onChange: (typed: string) => void) {
  /** The number that a comma was typed after. */
  const finished = useRef<string>(undefined);
  return (typed: string) => {
    const digits = toOnlyDigits(typed);
    const isAdded = digits.length === value.length + 1 && digits.startsWith(value);
    if (/[.,]$/.test(typed) && digits === value && Number(value) > 0) finished.current = value;
    else if (!isAdded || finished.current !== value) finished.current = undefined;
    if (finished.current === undefined) onChange(typed);
  };
}
