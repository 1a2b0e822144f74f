/*
 * Brings a stored box into the shape of the form and lays an edit over it. The merge needs the
 * opened, edited and stored versions in that one shape.
 */
import type { EAdditionAction, VoiceMailBox } from '@/server/operations/models';
import { fields } from '../requests/layOver';

/** How a box works, as it is edited and saved. */
export interface VoiceMailForm {
  /** Minutes. */
  message_duration?: number;
  duplicate_to_mail: boolean;
  email?: string;
  attach_transcript: boolean;
  action?: EAdditionAction;
  greeting_id?: string;
}

/**
 * Null becomes undefined and a missing flag false, while `??` keeps a duration of 0.
 */
export const toVoiceMailForm = (box: VoiceMailBox): VoiceMailForm => ({
  message_duration: box.message_duration ?? undefined,
  duplicate_to_mail: Boolean(box.duplicate_to_mail),
  email: box.email ?? undefined,
  attach_transcript: Boolean(box.attach_transcript),
  action: box.action ?? undefined,
  greeting_id: box.greeting_id ?? undefined,
});

export function layOverBox(
  opened: VoiceMailForm,
  edited: VoiceMailForm,
  stored: VoiceMailBox,
): VoiceMailForm {
  // The override must follow the spread: copy off with transcript on comes out with both off.
  const laid = fields<VoiceMailForm>()(opened, edited, toVoiceMailForm(stored));
  // A transcript travels with the copy.
  return { ...laid, attach_transcript: laid.duplicate_to_mail && laid.attach_transcript };
}
