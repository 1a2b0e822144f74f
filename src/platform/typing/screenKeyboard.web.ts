/** Whether a field brings up a keyboard that takes a part of the screen: it does where fingers do the pointing. */
export const hasScreenKeyboard = () => !globalThis.matchMedia?.('(pointer: fine)').matches;
