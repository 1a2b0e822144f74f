/*
 * Maps the two request steps of the auth state to the shape that the SMS code screen reads, so
 * that screen needs no knowledge of this part of the store.
 */
import { useSelector } from 'react-redux';
import type { SmsVerification } from '@/navigation/params/SmsVerification';
import type { RootState } from '@/store/state';

/**
 * In seconds; because of the || below it replaces a delay of 0 as well as a missing one.
 */
const DEFAULT_DELAY_TIME = 60;

/** What the screen for SMS codes knows of a sign-in. */
export function useSmsVerification(): SmsVerification {
  const { step1, step2 } = useSelector((state: RootState) => state.auth);
  return {
    delay: step1.data?.delay || DEFAULT_DELAY_TIME,
    step1State: step1.currentState,
    step2State: step2.currentState,
    step2Code: step2.data?.result,
    delayAllowIn: step2.data?.delay,
    additionalDataLoading: false,
  };
}
