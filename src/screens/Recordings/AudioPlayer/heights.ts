import { Device } from '@/services/Device';

/** Without what the phone keeps free at its bottom edge. */
export const MINI_HEIGHT = 80;
const FULL_HEIGHT = 360;
/** What of that is taken. */
const FULL_CONTENT = 297;

/** What the sheet gains when the transcript opens. */
const TRANSCRIPT_HEIGHT = Device.isSE ? 150 : 220;
const OFFER_HEIGHT = Device.isSE ? 150 : 170;

export enum SheetIndex {
  mini = 0,
  full = 1,
  transcript = 2,
}

/** On an enlarged page the sheet ends where the window does, and the transcript gives way. */
export function getHeights(hasTranscripts: boolean, room: number) {
  const wanted = hasTranscripts ? TRANSCRIPT_HEIGHT : OFFER_HEIGHT;
  const panelHeight = Math.min(wanted, room - FULL_CONTENT);
  const heights = [MINI_HEIGHT, FULL_HEIGHT, FULL_HEIGHT + panelHeight];
  return { panelHeight, heights: heights.map((height) => Math.min(height, room)) };
}
