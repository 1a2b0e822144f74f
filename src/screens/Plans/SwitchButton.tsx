import { IButtonType, Retry, VeltoButton } from '@/components';
import { isRequestStateError, isRequestStateLoading, type RequestState } from '@/server/loaders';

interface SwitchButtonProps {
  title: string;
  /** Of the request that tells what is in use and what is offered. */
  state: RequestState;
  onRetry: () => void;
  disabled: boolean;
  onPress: () => void;
}

/**
 * Pays for a plan or tariff. An answer may get lost after the server has made the change: until it is read again
 * what is in use, nobody can pay a second time.
 */
export const SwitchButton = ({ state, onRetry, disabled, ...button }: SwitchButtonProps) =>
  isRequestStateError(state) ? (
    <Retry onPress={onRetry} />
  ) : (
    <VeltoButton type={IButtonType.main} disabled={disabled || isRequestStateLoading(state)} {...button} />
  );
