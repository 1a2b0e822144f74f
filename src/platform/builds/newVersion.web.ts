/** The server's own page is always the newest. */
export const getNewVersion = (_openStore: () => void) => globalThis.location.reload();
