import { Device } from '@/services/Device';

/** Without what the phone keeps free at its bottom edge. */
export const MINI_HEIGHT = 80;
export const FULL_HEIGHT = 360;

/** What the sheet gains when the transcript opens. */
export const TRANSCRIPT_HEIGHT = Device.isSE ? 150 : 220;
export const OFFER_HEIGHT = Device.isSE ? 150 : 170;

export enum SheetIndex {
  mini = 0,
  full = 1,
  transcript = 2,
}
