import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { ILoaderName, Loader } from '@/server/loaders';
import { runLater } from '@/services/runLater';
import { IVRAC } from '@/store/actionCreatorIndex';
import { sendAndWait } from '@/store/requests/outcomes';

const loader = new Loader(ILoaderName.SetAllowUnknownNumber);

/** Letting strangers through waits for a second thought; keeping them out doesn't. */
const SECOND_THOUGHT_MS = 500;

/** The switch that lets calls without a number through. */
export function useUnknownNumbers(productId: string, stored: boolean, onFailed: () => void) {
  const dispatch = useDispatch();
  const [isAllowed, setIsAllowed] = useState(stored);
  const callOff = useRef<() => void>(undefined);
  /** What the server was told last, or told us. */
  const known = useRef<boolean>(undefined);
  const unanswered = useRef(0);

  const submit = async (value: boolean, ofProduct: string) => {
    callOff.current = undefined;
    if (known.current === value) return;
    known.current = value;
    unanswered.current += 1;
    const change = { productId: ofProduct, allowUnknownNumber: value, loader };
    const { end } = await sendAndWait(dispatch, IVRAC.setAllowUnknownNumberStart(change), loader);
    unanswered.current -= 1;
    if (end !== 'failed') return;
    known.current = undefined;
    onFailed();
  };

  return {
    isAllowed,
    /** Goes to the exchange at hand now, also when the screen has closed or another was chosen meanwhile. */
    allow: (value: boolean) => {
      setIsAllowed(value);
      callOff.current?.();
      if (value) callOff.current = runLater(() => submit(value, productId), SECOND_THOUGHT_MS);
      else submit(value, productId);
    },
    /** Shows what the server has told, unless the user has just decided otherwise. */
    follow: (value: boolean) => {
      if (callOff.current !== undefined || unanswered.current > 0) return;
      known.current = value;
      setIsAllowed(value);
    },
  };
}
