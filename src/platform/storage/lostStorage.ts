/** Only a browser loses its storage while the application runs. */
export const reloadOnLostStorage = (_ask: (reload: () => void) => void) => undefined;
