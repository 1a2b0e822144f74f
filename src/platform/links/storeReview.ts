import * as StoreReview from 'expo-store-review';

/** Offers to rate the application without leaving it. The system decides whether anything shows. */
export const askForReview = async (): Promise<void> => {
  if (await StoreReview.isAvailableAsync()) await StoreReview.requestReview();
};
