import { useState } from 'react';
import type { PushSettings } from '@/server/operations/models';

const MAX_DIGITS = 7;

/** The whole number that a text begins with. */
const read = (text: string) => Number.parseInt(text.trim().slice(0, MAX_DIGITS), 10);

/** The balance below which a push is sent: what is typed, until it is saved or something else takes its place. */
export function useThreshold(
  settings: PushSettings | null | undefined,
  save: (change: Partial<PushSettings>) => void,
) {
  const [notificationsLimitBalanceThreshold, setTyped] = useState<string>();
  const [showError, setShowError] = useState(false);
  const own = settings?.notifications_limit_balance_threshold;
  const calculated = settings?.notifications_limit_balance_threshold_calc;
  const stored = own || calculated;
  const shown = notificationsLimitBalanceThreshold ?? (stored ? String(stored) : '');

  const clear = () => {
    setTyped(undefined);
    setShowError(false);
  };
  const saveThreshold = (value: number | null) => {
    clear();
    save({ notifications_limit_balance_threshold: value });
  };

  return {
    /** The server's own threshold is in force. */
    isAutomatic: !own,
    value: shown,
    hasSum: Boolean(stored),
    showError,
    clear,
    type: (text: string) => {
      const sum = read(text);
      setTyped(Number.isNaN(sum) ? '' : String(sum));
      setShowError(!(sum > 0));
    },
    endTyping: () => {
      const sum = read(shown);
      if (sum > 0) saveThreshold(sum);
    },
    /** One's own threshold begins with the server's, in whole roubles. */
    setAutomatic: (isAutomatic: boolean) =>
      saveThreshold(isAutomatic || !calculated ? null : Math.round(calculated)),
  };
}

export type Threshold = ReturnType<typeof useThreshold>;
