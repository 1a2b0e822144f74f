/** Whether a field brings up a keyboard that takes a part of the screen. */
export const hasScreenKeyboard = () => true;
