import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { SmsVerification } from '@/navigation/params/SmsVerification';
import { useOwnNavigation } from '@/navigation/screenNavigation';
import {
  listAvailablePlansLoader,
  RequestState,
  registrationIndividualStep1StartLoader,
  registrationIndividualStep2StartLoader,
} from '@/server/loaders';
import { selfPurchaseAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import { isSuccessful } from '@/store/requests/isSuccessful';
import {
  getRegistrationIndividualStep1Delay,
  getRegistrationIndividualStep2,
  selectRequestState,
} from '@/store/selectorIndex';
import { IScreensNames } from '@/texts/enumIndex';

const getStep1State = selectRequestState(registrationIndividualStep1StartLoader.key);
const getStep2State = selectRequestState(registrationIndividualStep2StartLoader.key);

/** What the screen for SMS codes knows of a sign-up. A right code leads on to the offered plan. */
export function useSmsVerification(): SmsVerification {
  const navigation = useOwnNavigation();
  const delay = useSelector(getRegistrationIndividualStep1Delay);
  const step1State = useSelector(getStep1State);
  const checkState = useSelector(getStep2State);
  const lastAnswer = useSelector(getRegistrationIndividualStep2);
  // An earlier attempt has nothing to say about the code that is typed now.
  const [formerAnswer] = useState(lastAnswer);
  const answer =
    lastAnswer === formerAnswer || checkState === RequestState.in_progress ? undefined : lastAnswer;

  const { send, isSending } = useSend({
    loader: listAvailablePlansLoader,
    onDone: () => {
      const leadId = lastAnswer?.leadId ?? '';
      navigation?.reset({ name: IScreensNames.SignUpTariff, params: { leadId } });
    },
  });

  // The server answers a wrong code without calling it an error.
  const getAnswerState = () => {
    if (!answer) return RequestState.initial;
    return isSuccessful(answer) ? RequestState.success : RequestState.error;
  };

  return {
    delay,
    step1State,
    step2State: checkState === RequestState.success ? getAnswerState() : checkState,
    step2Code: answer?.status,
    delayAllowIn: answer?.delay ?? undefined,
    additionalDataLoading: isSending,
    onSuccessCodeVerification: () => send(selfPurchaseAC.getListAvailablePlansStart()),
  };
}
