import type { RequestState } from '@/server/loaders';

/** How the caller's two requests stand: the one that sends a code and the one that checks it. */
export interface SmsVerification {
  /** Seconds until a code can be sent again. */
  delay: number;
  step1State: RequestState;
  step2State: RequestState;
  /** What the last check came to. */
  step2Code?: number | string;
  /** Seconds during which no code is taken after the last check. */
  delayAllowIn?: number;
  /** The caller loads more after a right code. */
  additionalDataLoading: boolean;
  onSuccessCodeVerification?: () => void;
}
