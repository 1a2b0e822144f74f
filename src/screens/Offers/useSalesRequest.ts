import { useState } from 'react';
import { bpmRequestLoader } from '@/server/loaders';
import type { EBpmRequestTypes } from '@/server/operations/models';
import { accountAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import texts from '@/texts/catalogue';
import { getPhoneNumberFormatted, toOnlyDigits, typeMobile } from '@/texts/format';

const { lostAnswer, success } = texts.requestSubscribe;
const SHORTEST_NUMBER = 11;

interface Options {
  type: EBpmRequestTypes;
  onEnd?: (isSent: boolean) => void;
  onDone: () => void;
}

/** A name and a number, sent to the operator's sales, who call back. */
export function useSalesRequest({ type, onEnd, onDone }: Options) {
  const [name, setName] = useState('');
  const [phone, setPhone] = useState('');
  const [phoneError, setPhoneError] = useState(false);
  const { send, isSending } = useSend({
    loader: bpmRequestLoader,
    onEnd,
    onDone,
    failedText: texts.global.paidServiceError,
    order: { lostText: lostAnswer, doneText: success },
  });

  return {
    name,
    phone,
    phoneError,
    isSending,
    isReady: Boolean(name.trim() && phone) && !phoneError,
    setName,
    setPhone: (text: string) => {
      // What is sent is what is shown: a leading 8 turns into 7.
      setPhone(toOnlyDigits(typeMobile(getPhoneNumberFormatted(phone, true), text)));
      setPhoneError(false);
    },
    /** A number is judged once the user has left it. */
    checkPhone: () => {
      if (phone) setPhoneError(phone.length < SHORTEST_NUMBER);
    },
    submit: () =>
      send(accountAC.bpmRequestStart({ type, name: name.trim(), phone, loader: bpmRequestLoader })),
  };
}

export type SalesRequest = ReturnType<typeof useSalesRequest>;
