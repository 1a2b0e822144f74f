import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { soundSeconds } from './resolvers/records';
import type { World } from './world';

export interface File {
  type: string;
  bytes: Uint8Array;
}

const pictures = [
  'banner-analytics.png',
  'banner-callback.png',
  'photo-invoice.png',
  'photo-phone.png',
  'photo-settings.png',
];

const read = (name: string) => readFileSync(fileURLToPath(new URL(`./files/${name}`, import.meta.url).href));

export const readPicture = (name: string): File | undefined =>
  pictures.includes(name) ? { type: 'image/png', bytes: read(name) } : undefined;

const frameLength = 72;
const frameSeconds = 0.036;
const melodySeconds = 12;

/** A soft ringing of any length: the frames of the sound stand alone, so they can be repeated. */
const ringing = (seconds: number): File => {
  const loop = read('ringing.mp3');
  const length = Math.ceil(seconds / frameSeconds) * frameLength;
  return { type: 'audio/mpeg', bytes: Buffer.alloc(length, loop) };
};

export const missingRecord = 23;
export const slowRecord = 24;

export const readMelody = (): File => ringing(melodySeconds);

/** A recording or a voice message, by the id that its list gave out. */
export const readRecord = (world: World, account: string, productId: string, blobId: string) => {
  const call = world.account(account).calls(productId).find(blobId.slice(0, -1));
  if (!call || call.course === missingRecord) {
    return undefined;
  }
  return { ...ringing(soundSeconds(call, blobId)), isSlow: call.course === slowRecord };
};

export const readAttachment = (world: World, account: string, id: string): File | undefined => {
  const messages = world.account(account).support.flatMap((request) => [request, ...request.comments]);
  const found = messages.flatMap(({ attachments }) => attachments).find((attachment) => attachment.id === id);
  if (!found) {
    return undefined;
  }
  return { type: found.type, bytes: typeof found.content === 'string' ? read(found.content) : found.content };
};
