import { useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { ToastService } from '@/components/ToastService';
import type { Loader } from '@/server/loaders';
import type { AnyAction } from '@/server/requestOptions';
import texts from '@/texts/catalogue';
import { followOutcome, type Outcome } from '../requests/outcomes';
import { type Fate, type Recognition, watchOrder } from '../requests/recognise';
import { RECORD_GONE } from '../requests/saveOver';
import type { RootState } from '../state';

/** What tells of an order may keep somebody from ordering twice: it stays long enough to be read. */
const READING_MS = 5000;

/** What must not happen twice. An answer that gets lost is no refusal. */
interface Order {
  /** How it shows; nothing for what can't be recognised by reading. */
  recognition?: Recognition;
  /** Says where to look before it is ordered again, when nobody knows what became of it. */
  lostText?: string;
  /** Tells of the success whoever has left the screen meanwhile. */
  doneText?: string;
}

interface Options {
  /** Where the pipeline tells how the request is getting on. */
  loader: Loader;
  /** Whether the stored answer says yes. An answer without an error may still be a refusal. */
  isAccepted?: (state: RootState) => boolean;
  /** Gives what must be read again after the answer, good or bad: also when the screen has closed meanwhile. */
  readAgain?: (isDone: boolean) => AnyAction[];
  onDone?: () => void;
  /** What the toast tells of a failure, if there is more to say than that it failed. */
  failedText?: string;
  /** Tells the failure in the screen's own way, without the toast. */
  onFailed?: (error: unknown) => void;
  /** Both are also told when the screen has closed meanwhile. */
  outlivesScreen?: boolean;
  order?: Order;
}

/**
 * Sends a change and tells how that very one ended, whoever else uses the same loader. Busy from the press to the
 * outcome: what is pressed meanwhile is not sent.
 */
export function useSend({
  loader,
  isAccepted,
  readAgain,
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
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const succeed = useHandler(() => {
    if (!isOpen.current && order?.doneText) ToastService.getInstance().show(order.doneText, READING_MS);
    if (isOpen.current || outlivesScreen) onDone?.();
  });
  const fail = useHandler((error: unknown) => {
    if (error === RECORD_GONE) ToastService.getInstance().showError(texts.global.recordGone, READING_MS);
    else if (onFailed && (isOpen.current || outlivesScreen)) onFailed(error);
    else ToastService.getInstance().showError(failedText);
  });

  const conclude = useHandler((outcome: Outcome, fate?: Fate) => {
    isBusy.current = false;
    if (isOpen.current) setIsSending(false);
    if (outcome.end === 'dropped') {
      // Whoever signs in again would take it for saved.
      if (outcome.isLost) ToastService.getInstance().showError();
      return;
    }
    const isDone = fate === 'done' || (outcome.end === 'done' && (isAccepted?.(getState()) ?? true));
    for (const action of readAgain?.(isDone) ?? []) dispatch(action);
    if (isDone) succeed();
    else if (fate === 'unknown') {
      ToastService.getInstance().showError(order?.lostText ?? texts.global.lostAnswer, READING_MS);
    } else fail(outcome.end === 'failed' ? outcome.error : undefined);
  });

  const send = useHandler((action: AnyAction) => {
    if (isBusy.current) return;
    isBusy.current = true;
    setIsSending(true);
    const findFate = order?.recognition && watchOrder(store, order.recognition);
    followOutcome(action, loader, (outcome) => {
      const isAnswerLost = Boolean(order) && outcome.end === 'failed' && outcome.isAnswerLost;
      if (!isAnswerLost) conclude(outcome);
      else if (findFate) findFate().then((fate) => conclude(outcome, fate));
      else conclude(outcome, 'unknown');
    });
    dispatch(action);
  });

  return { send, isSending };
}
