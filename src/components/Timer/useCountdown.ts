import { useEffect, useState } from 'react';
import { useHandler } from '../hooks';
import { Timer } from './Timer';

/** The time left of a wait as text; nothing in its first second. Another number of seconds starts it anew. */
export function useCountdown(seconds: number, onEnd: () => void): string | undefined {
  const [time, setTime] = useState<string>();
  const end = useHandler(onEnd);

  useEffect(() => {
    if (!seconds) return;
    const timer = new Timer({ beginTime: seconds, setFunction: setTime, successFunction: end });
    return () => {
      timer.clear();
      setTime(undefined);
    };
  }, [seconds, end]);

  return time;
}
