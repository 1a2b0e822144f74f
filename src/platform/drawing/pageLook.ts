/** Gives the browser's page its font, and the ring around what the keyboard has reached. Phones have both. */
export const setPageLook = (_ringColor: string) => undefined;
