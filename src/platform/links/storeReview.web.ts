/** Browsers have no store of their own. */
export const askForReview = async (): Promise<void> => undefined;
