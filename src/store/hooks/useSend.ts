import { useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { ToastService } from '@/components/ToastService';
import type { Loader } from '@/server/loaders';
import type { AnyAction } from '@/server/requestOptions';
import { followOutcome, type Outcome } from '../requests/outcomes';
import type { RootState } from '../state';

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
}: Options) {
  const { dispatch, getState } = useStore<RootState>();
  const [isSending, setIsSending] = useState(false);
  const isBusy = useRef(false);
  const isOpen = useRef(true);

  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const tell = useHandler((outcome: Outcome) => {
    isBusy.current = false;
    if (isOpen.current) setIsSending(false);
    if (outcome.end === 'dropped') {
      // Whoever signs in again would take it for saved.
      if (outcome.isLost) ToastService.getInstance().showError();
      return;
    }
    const isDone = outcome.end === 'done' && (isAccepted?.(getState()) ?? true);
    for (const action of readAgain?.(isDone) ?? []) dispatch(action);
    const isHeard = isOpen.current || outlivesScreen;
    if (isDone) {
      if (isHeard) onDone?.();
      return;
    }
    if (isHeard && onFailed) onFailed(outcome.end === 'failed' ? outcome.error : undefined);
    else ToastService.getInstance().showError(failedText);
  });

  const send = useHandler((action: AnyAction) => {
    if (isBusy.current) return;
    isBusy.current = true;
    setIsSending(true);
    followOutcome(action, loader, tell);
    dispatch(action);
  });

  return { send, isSending };
}
