/** On phones the motion from screen to screen outlasts a double tap. */
export const holdSecondTaps = () => {};
