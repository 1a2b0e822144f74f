import { useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { READING_MS, ToastService } from '@/components/ToastService';
import type { Loader } from '@/server/loaders';
import { DATA_CHANGED, RECORD_GONE } from '@/server/loaders';
import type { AnyAction } from '@/server/requestOptions';
import texts from '@/texts/catalogue';
import { isSame } from '../requests/layOver';
import { followOutcome, type Outcome } from '../requests/outcomes';
import { type Fate, type Recognition, watchOrder } from '../requests/recognise';

import type { RootState } from '../state';

/** What must not happen twice, or can't, as a deletion. An answer that gets lost is no refusal. */
interface Order {
  /** How it shows; nothing for what can't be recognised by reading. */
  recognition?: Recognition;
  /** Says where to look before it is ordered again, when nobody knows what became of it. */
  lostText?: string;
  /** Tells of the success whoever has left the screen meanwhile. */
  doneText?: string;
  /** Gives what is still to be sent when only a reading tells that it was carried out. It ends with that. */
  getRest?: () => AnyAction | undefined;
}

interface Options {
  /** Where the pipeline tells how the request is getting on. */
  loader: Loader;
  /** Whether the stored answer says yes. An answer without an error may still be a refusal. */
  isAccepted?: (state: RootState) => boolean;
  /**
   * Gives what must be read again after the answer, good or bad: also when the screen has closed meanwhile. Only what
   * this screen alone shows: the rest stands in `store/requests/stale.ts`.
   */
  readAgain?: (isDone: boolean) => AnyAction[];
  /** Told first of each end, good or bad: also when the screen has closed meanwhile. */
  onEnd?: (isDone: boolean) => void;
  onDone?: () => void;
  /** What the toast tells of a failure, if there is more to say than that it failed. */
  failedText?: string | ((error: unknown, words?: string) => string);
  /** Tells the failure in the screen's own way, without the toast. The server's own words may say why it refused. */
  onFailed?: (error: unknown, isAnswerLost: boolean, words?: string) => void;
  /** Both are also told when the screen has closed meanwhile. */
  outlivesScreen?: boolean;
  order?: Order;
}

/** What others have done to it meanwhile is told alike everywhere. */
const reasons: Partial<Record<string, string>> = {
  [RECORD_GONE]: texts.global.recordGone,
  [DATA_CHANGED]: texts.global.dataChanged,
};

/**
 * Sends a change and tells how that very one ended, whoever else uses the same loader. Busy from the press to the
 * outcome: what is pressed meanwhile is not sent.
 */
export function useSend({
  loader,
  isAccepted,
  readAgain,
  onEnd,
  onDone,
  failedText,
  onFailed,
  outlivesScreen = false,
  order,
}: Options) {
  const store = useStore<RootState>();
  const { dispatch, getState } = store;
  const [isSending, setIsSending] = useState(false);
  const isBusy = useRef(false);
  const isOpen = useRef(true);
  /** Ends the wait for a reading that shows an order of which nobody knows what became of it. */
  const forgetDoubt = useRef(() => {});
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
      forgetDoubt.current();
    };
  }, []);

  const succeed = useHandler(() => {
    if (!isOpen.current && order?.doneText) ToastService.getInstance().show(order.doneText, READING_MS);
    if (isOpen.current || outlivesScreen) onDone?.();
  });
  const fail = useHandler((error: unknown, isAnswerLost?: boolean, words?: string) => {
    const reason = typeof error === 'string' && reasons[error];
    if (reason) ToastService.getInstance().showError(reason, READING_MS);
    else if (onFailed && (isOpen.current || outlivesScreen)) onFailed(error, Boolean(isAnswerLost), words);
    else if (typeof failedText === 'function') ToastService.getInstance().showError(failedText(error, words));
    // A top-up may help, and only the server can say so.
    else ToastService.getInstance().showError((order && words) ?? failedText);
  });

  const tellLost = () =>
    ToastService.getInstance().showError(order?.lostText ?? texts.global.lostAnswer, READING_MS);

  /** With a fate comes what was read to find it: that needn't be read again. */
  const conclude = useHandler((outcome: Outcome, fate?: Fate, read?: AnyAction) => {
    isBusy.current = false;
    if (isOpen.current) setIsSending(false);
    if (fate === 'signed out') return tellLost();
    if (outcome.end === 'dropped') {
      // Whoever signs in again would take it for saved.
      if (outcome.isLost) ToastService.getInstance().showError();
      return;
    }
    const isDone =
      fate === 'done' || (outcome.end === 'done' && (outcome.isStored || (isAccepted?.(getState()) ?? true)));
    const rest = fate === 'done' && order?.getRest?.();
    if (rest) return send(rest);
    for (const action of readAgain?.(isDone) ?? []) if (!isSame(action, read)) dispatch(action);
    onEnd?.(isDone);
    if (isDone) succeed();
    else if (fate === 'unknown') tellLost();
    else if (outcome.end === 'failed') fail(outcome.error, outcome.isAnswerLost, outcome.words);
    else fail(undefined);
  });
  const concludeLate = useHandler(() => {
    const rest = order?.getRest?.();
    if (rest) return send(rest);
    onEnd?.(true);
    succeed();
  });

  const send = useHandler((action: AnyAction) => {
    if (isBusy.current) return;
    isBusy.current = true;
    setIsSending(true);
    forgetDoubt.current();
    const watch = order && watchOrder(store, action, order.recognition);
    followOutcome(action, loader, async (outcome) => {
      if (!watch || outcome.end !== 'failed' || !outcome.isAnswerLost) return conclude(outcome);
      const fate = await watch.findFate();
      if (fate === 'unknown' && order?.recognition && isOpen.current)
        forgetDoubt.current = watch.whenShown(concludeLate);
      conclude(outcome, fate, order?.recognition?.read(action));
    });
    dispatch(action);
  });

  return { send, isSending };
}
