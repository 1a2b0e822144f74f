import texts from '@/texts/catalogue';
import { useAndroidBackButton, useHandler } from '../hooks';
import { askBeforeLoss } from './askBeforeLoss';

interface LeavingOptions {
  /** Something would be lost that the user has changed. */
  hasChanged: boolean;
  /** Covers the whole page until its outcome. */
  isSaving?: boolean;
  question?: string;
  onLeave: () => void;
  /** False where a page around it answers the system's back button. */
  answersBackButton?: boolean;
}

/** Gives what the back arrow of a form does, and the system's back button with it: it asks before changes are lost. */
export function useLeaving({
  hasChanged,
  isSaving = false,
  question = texts.global.leaveConfirm,
  onLeave,
  answersBackButton = true,
}: LeavingOptions) {
  const leave = useHandler(() => {
    // Nobody can say yet whether anything would be lost.
    if (isSaving) return;
    if (!hasChanged) return onLeave();
    askBeforeLoss({ text: question, action: texts.global.logout, onConfirm: onLeave });
  });
  useAndroidBackButton(leave, answersBackButton);
  return leave;
}
