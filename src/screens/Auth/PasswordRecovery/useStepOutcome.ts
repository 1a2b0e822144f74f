import { EAlert, VeltoAlertManager } from '@/components';
import { useChange } from '@/components/hooks';
import { RequestState } from '@/server/loaders';
import type { AuthStep } from '@/store/auth/state';

/** Tells how the request of a step ended: with success, with an alert, or with a wait in seconds. */
export function useStepOutcome(
  { currentState, data, error }: AuthStep,
  onWait: (seconds: number) => void,
  onSuccess: () => void,
) {
  useChange(currentState, () => {
    if (currentState === RequestState.success) onSuccess();
    if (currentState === RequestState.error && data?.delay) onWait(data.delay);
  });
  useChange(error.inAlert, () => {
    if (error.inAlert) VeltoAlertManager.addAlert({ id: EAlert.error, title: error.inAlert, content: '' });
  });
}
