const query = globalThis.matchMedia?.('(prefers-reduced-motion: reduce)');

/** The person asked the system for less motion: only fades remain. */
export const isMotionReduced = () => query?.matches ?? false;

/** Whether animations can run outside the script thread. */
export const hasNativeDriver = false;
