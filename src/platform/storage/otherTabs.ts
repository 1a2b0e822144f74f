/** A phone runs the application once. */
export const reloadOnChangeElsewhere = (_name: string) => undefined;
