import { VeltoButton, type VeltoButtonProps } from '../VeltoButton';
import { useCountdown } from './useCountdown';

interface WaitButtonProps extends VeltoButtonProps {
  /** Seconds for which the server takes no further attempt; 0 when it takes one. */
  wait: number;
  getWaitTitle: (time: string) => string;
  onWaitEnd: () => void;
}

/** A button that is blocked while the server imposes a wait, and counts it down in its caption. */
export function WaitButton({ wait, getWaitTitle, onWaitEnd, title, disabled, ...props }: WaitButtonProps) {
  const time = useCountdown(wait, onWaitEnd);
  return <VeltoButton {...props} title={time ? getWaitTitle(time) : title} disabled={disabled || wait > 0} />;
}
