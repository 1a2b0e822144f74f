import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { ILoaderName, Loader } from '@/server/loaders';
import { runLater } from '@/services/runLater';
import { IVRAC } from '@/store/actionCreatorIndex';
import { sendAndWait } from '@/store/requests/outcomes';

const loader = new Loader(ILoaderName.SetAllowUnknownNumber);

/** Letting strangers through waits for a second thought; keeping them out doesn't. */
const SECOND_THOUGHT_MS = 500;

/**
 * The switch that lets calls without a number through.
 * @param stored what the exchange held when it was read last. It is read again after each change.
 */
export function useUnknownNumbers(productId: string, stored: boolean, onFailed: () => void) {
  const dispatch = useDispatch();
  const [isAllowed, setIsAllowed] = useState(stored);
  const callOff = useRef<() => void>(undefined);
  /** What the server was told last, or told us. */
  const known = useRef<boolean>(undefined);
  const unanswered = useRef(0);
  const isSettled = () => callOff.current === undefined && unanswered.current === 0;

  const refuse = useHandler(() => {
    known.current = undefined;
    // Of several changes in a row the last one tells.
    if (!isSettled()) return;
    setIsAllowed(stored);
    onFailed();
  });

  const submit = async (value: boolean) => {
    callOff.current = undefined;
    if (known.current === value) return;
    known.current = value;
    unanswered.current += 1;
    const change = { productId, allowUnknownNumber: value, loader };
    const { end } = await sendAndWait(dispatch, IVRAC.setAllowUnknownNumberStart(change), loader);
    unanswered.current -= 1;
    if (end === 'failed') refuse();
  };

  return {
    isAllowed,
    /** Goes to the exchange at hand now, also when the screen has closed or another was chosen meanwhile. */
    allow: (value: boolean) => {
      setIsAllowed(value);
      callOff.current?.();
      if (value) callOff.current = runLater(() => submit(value), SECOND_THOUGHT_MS);
      else submit(value);
    },
    /** Shows what the server has told, unless the user has just decided otherwise. */
    follow: (value: boolean) => {
      if (!isSettled()) return;
      known.current = value;
      setIsAllowed(value);
    },
  };
}
