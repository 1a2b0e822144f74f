import { REFUSED } from '@/texts/spoken';

/** Tells screen readers that a field isn't accepted: browsers' by the first, phones' by the second. */
export const refusedProps = { 'aria-invalid': true, accessibilityHint: REFUSED };
