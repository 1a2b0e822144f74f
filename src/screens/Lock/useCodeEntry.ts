/*
 * Keeps the digits of a PIN code while they are typed and hands the full code to the caller
 * together with accept and refuse. A press changes typed; the effect on typed then moves the dots
 * and, at CODE_LENGTH, submits. The caller's answer sets the phase, and presses are ignored until
 * it is typing again.
 */
import { useEffect, useState } from 'react';
import { useHandler } from '@/components/hooks';
import { Animations, CODE_LENGTH } from './Animations';
import { ESymbols, type KeypadSymbol } from './ESymbols';

/** What can become of a code. Touches rest until the dots have shown it. */
export interface CodeAnswers {
  accept: (onEnd: () => void) => void;
  /** After the last try no more can be typed. */
  refuse: (message: string, isLast?: boolean) => void;
}

enum Phase {
  typing,
  refused,
  accepted,
}

/** The code being typed: the last digit hands it over at once. */
export function useCodeEntry(onFull: (code: string, answers: CodeAnswers) => void) {
  const [animations] = useState(() => new Animations());
  const [typed, setTyped] = useState('');
  const [error, setError] = useState('');
  const [phase, setPhase] = useState(Phase.typing);
  const isBlocked = phase !== Phase.typing;

  const clear = useHandler(() => {
    setTyped('');
    setError('');
  });
  const accept = useHandler((onEnd: () => void) => {
    // Nothing leads out of this phase. It also keeps the count full when no digit was typed, as
    // after the phone's sensor.
    setPhase(Phase.accepted);
    animations.successCodeItemsAnimation(onEnd);
  });
  const refuse = useHandler((message: string, isLast = false) => {
    setTyped('');
    setError(message);
    setPhase(Phase.refused);
    // After a last refusal the phase stays refused for good, since clear resets only the digits
    // and the message.
    animations.errorCodeItemsAnimation(() => setPhase(isLast ? Phase.refused : Phase.typing));
  });
  const submit = useHandler((code: string) => onFull(code, { accept, refuse }));

  // refuse empties typed, so the same code typed once more is a change again and gets submitted.
  useEffect(() => {
    animations.switchCodeItemsAnimation(typed.length);
    if (typed.length === CODE_LENGTH) submit(typed);
  }, [typed, animations, submit]);

  useEffect(() => animations.stop, [animations]);

  const press = useHandler((symbol: KeypadSymbol) => {
    if (isBlocked) return;
    setError('');
    // The updater sees presses not yet rendered, so two quick touches both count. A full code
    // takes neither a digit nor a backspace while it is being checked.
    setTyped((code) => {
      if (code.length === CODE_LENGTH) return code;
      return symbol === ESymbols.backspace ? code.slice(0, -1) : code + symbol;
    });
  });

  return {
    animations,
    count: phase === Phase.accepted ? CODE_LENGTH : typed.length,
    error,
    isBlocked,
    press,
    clear,
    accept,
  };
}

export type CodeEntry = ReturnType<typeof useCodeEntry>;
