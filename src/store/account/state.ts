/** A push that arrived while the application was in front. */
export interface PushNotification {
  title?: string;
  body?: string;
  additionalData?: Record<string, unknown>;
}

export interface AccountState {
  /** The offers already taken: their banners aren't shown again. */
  bannerSubmitList: string[];
  push?: PushNotification;
  isInsufficientFunds: boolean;
}

export const initialAccount: AccountState = {
  bannerSubmitList: [],
  push: undefined,
  isInsufficientFunds: false,
};
