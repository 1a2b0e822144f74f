/** Whether a field brings up a keyboard that takes a part of the screen: it does where fingers do the pointing. */
export const hasScreenKeyboard = () => !window.matchMedia?.('(pointer: fine)').matches;
