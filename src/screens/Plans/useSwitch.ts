import { useSelector } from 'react-redux';
import { isRequestStateLoading, type Loader } from '@/server/loaders';
import type { AnyAction } from '@/server/requestOptions';
import { useSend } from '@/store/hooks/useSend';
import type { Recognition } from '@/store/requests/recognise';
import { selectRequestState } from '@/store/selectorIndex';

interface Options {
  loader: Loader;
  /** By what tells what is in use and what is offered. */
  recognition: Recognition;
  onEnd?: () => void;
  onDone: () => void;
  lostText: string;
  doneText: string;
}

/** Switches to a plan or tariff, once a press, also when the screen was left and opened again before the answer. */
export function useSwitch({ loader, recognition, onEnd, onDone, lostText, doneText }: Options) {
  const isRunning = isRequestStateLoading(useSelector(selectRequestState(loader.key)));
  const { send, isSending } = useSend({
    loader,
    onEnd,
    onDone,
    order: { recognition, lostText, doneText },
  });
  return {
    infoState: useSelector(selectRequestState(recognition.loader.key)),
    isBusy: isSending || isRunning,
    switchTo: (action: AnyAction) => {
      if (!isRunning) send(action);
    },
  };
}
