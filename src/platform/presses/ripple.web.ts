/** Whether presses are answered by a ripple; elsewhere the pressed part fades. */
export const hasRipple: boolean = false;
