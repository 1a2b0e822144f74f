/** A version that the servers no longer speak is replaced by one from the shop. */
export const getNewVersion = (openStore: () => void) => openStore();
