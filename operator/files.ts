import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { Account } from './account';
import type { Call } from './data/calls';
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

const read = (name: string) => readFileSync(join(dirname(fileURLToPath(import.meta.url)), 'files', name));

const frameLength = 72;
const frameSeconds = 0.036;
const melodySeconds = 12;

/** A soft ringing of any length: the frames of the sound stand alone, so they can be repeated. */
const ringing = (seconds: number): File => {
  const loop = read('ringing.mp3');
  const length = Math.ceil(seconds / frameSeconds) * frameLength;
  return { type: 'audio/mpeg', bytes: Buffer.alloc(length, loop) };
};

/** A few recordings are lost and a few come slowly, so that both can be seen. */
const isLost = ({ course }: Call) => course === 23;
const isSlow = ({ course }: Call) => course === 24;

/** A recording or a voice message by the id that its list gave out, or a melody. */
export const openSound = (account: Account, path: string, readForm: () => Record<string, string>) => {
  const [, , kind, , streamedProduct, , streamedId] = path.split('/');
  if (kind === 'download-melody') {
    return { ...ringing(melodySeconds), isSlow: false };
  }
  const { product_id = '', record_id = '' } =
    kind === 'play-call-record' ? { product_id: streamedProduct, record_id: streamedId } : readForm();
  const call = account.calls(product_id).find(record_id.slice(0, -1));
  return call && !isLost(call)
    ? { ...ringing(soundSeconds(call, record_id)), isSlow: isSlow(call) }
    : undefined;
};

const openAttachment = (account: Account, id: string): File | undefined => {
  const messages = account.support.flatMap((request) => [request, ...request.comments]);
  const found = messages.flatMap(({ attachments }) => attachments).find((attachment) => attachment.id === id);
  if (!found) {
    return undefined;
  }
  return { type: found.type, bytes: typeof found.content === 'string' ? read(found.content) : found.content };
};

/** Pictures of banners, and attachments of the support: these need no sign-in. */
export const openPublicFile = (world: World, path: string): File | undefined => {
  const [, root, name = '', accountName = '', id = ''] = path.split('/');
  if (root === 'files') {
    return pictures.includes(name) ? { type: 'image/png', bytes: read(name) } : undefined;
  }
  return name === 'attachment' ? openAttachment(world.account(accountName), id) : undefined;
};
