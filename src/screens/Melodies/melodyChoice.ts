import type { MelodyChoice } from '@/server/operations/models';

/** What callers pass, and the list marks, for the choice of none. */
export const NO_MELODY_ID = '0';

export const isNoMelody = ({ id }: MelodyChoice) => !id || id === NO_MELODY_ID;

export const toChoiceId = (melody?: MelodyChoice) =>
  melody && (melody.id && !isNoMelody(melody) ? String(melody.id) : NO_MELODY_ID);
