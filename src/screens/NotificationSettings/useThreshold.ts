import { useState } from 'react';
import { useTurningAway } from '@/components/hooks';
import type { PushSettings } from '@/server/operations/models';

/** The balance below which a push is sent: what is typed, until it is saved or something else takes its place. */
export function useThreshold(
  settings: PushSettings | null | undefined,
  save: (change: Partial<PushSettings>) => void,
) {
  const [typed, setTyped] = useState<string>();
  /** The user wants a threshold of his own, but there is none to begin with. */
  const [isAwaited, setIsAwaited] = useState(false);
  const own = settings?.notifications_limit_balance_threshold;
  const calculated = settings?.notifications_limit_balance_threshold_calc;
  const stored = own || calculated;
  const isAutomatic = !own && !isAwaited;

  const clear = () => {
    setTyped(undefined);
    setIsAwaited(false);
  };
  const saveThreshold = (value: number | null) => {
    clear();
    if (value !== (own || null)) save({ notifications_limit_balance_threshold: value });
  };
  const endTyping = () => {
    if (Number(typed) > 0) saveThreshold(Number(typed));
  };
  useTurningAway(endTyping);

  return {
    /** The server's own threshold is in force. */
    isAutomatic,
    value: typed ?? (stored ? String(stored) : ''),
    hasSum: Boolean(stored),
    showError: typed !== undefined && !(Number(typed) > 0),
    clear,
    type: setTyped,
    endTyping,
    /** One's own threshold begins with the server's, in whole roubles. */
    setAutomatic: (willBeAutomatic: boolean) => {
      if (willBeAutomatic === isAutomatic) return;
      if (willBeAutomatic) saveThreshold(null);
      else if (calculated) saveThreshold(Math.round(calculated));
      else setIsAwaited(true);
    },
  };
}

export type Threshold = ReturnType<typeof useThreshold>;
