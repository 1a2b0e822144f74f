import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { ILoaderName, Loader } from '@/server/loaders';
import { IVRAC } from '@/store/actionCreatorIndex';
import { sendAndWait } from '@/store/requests/outcomes';

const loader = new Loader(ILoaderName.SetAllowUnknownNumber);

/** Letting strangers through waits for a second thought; keeping them out doesn't. */
const SECOND_THOUGHT_MS = 500;

/** The switch that lets calls without a number through. */
export function useUnknownNumbers(productId: string, stored: boolean, onFailed: () => void) {
  const dispatch = useDispatch();
  const [isAllowed, setIsAllowed] = useState(stored);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** What the server was told last, or told us. */
  const known = useRef<boolean>(undefined);
  const unanswered = useRef(0);

  const submit = async (value: boolean, ofProduct: string) => {
    timer.current = undefined;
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
      clearTimeout(timer.current);
      if (value) timer.current = setTimeout(submit, SECOND_THOUGHT_MS, value, productId);
      else submit(value, productId);
    },
    /** Shows what the server has told, unless the user has just decided otherwise. */
    follow: (value: boolean) => {
      if (timer.current !== undefined || unanswered.current > 0) return;
      known.current = value;
      setIsAllowed(value);
    },
  };
}
