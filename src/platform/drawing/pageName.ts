/** Phones name no windows. */
export const coverPageName = (_name: string) => () => {};
