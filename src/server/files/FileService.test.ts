/*
 * Runs the file service against a test store and an imitated server, and watches what is cached,
 * fetched, shared or called off. The service is one shared instance, so its cache is emptied
 * before each test, and the sign-in follows because the requests need a token and a product.
 */
import axios from 'axios';
import { beforeEach, expect, it, vi } from 'vitest';
import { authAC } from '@/store/actionCreatorIndex';
import { getProductId } from '@/store/selectorIndex';
import { startTestStore } from '@/testing/startTestStore';
import { type FileRequest, FileService, IFileType, TrackPlayerInstance } from '.';

const files = FileService.getInstance();

let app: Awaited<ReturnType<typeof startTestStore>>;
beforeEach(async () => {
  app = await startTestStore();
  await files.clear();
  await app.signIn();
});

const melody = (fileId = '1'): FileRequest => ({
  fileId,
  fileType: IFileType.melody,
  productId: getProductId(app.getState()),
});
const attachment = (url: string): FileRequest => ({ fileId: 'photo.png', fileType: IFileType.file, url });

it('gives a melody again without network, until the log-off', async () => {
  const file = await files.getFile(melody());
  expect((await (await fetch(file?.path ?? '')).blob()).size).toBeGreaterThan(1000);

  app.operator.faults.set({ on: '*', answer: 'dropped' });
  // The cache is looked up before the network, so the dropped connection goes unnoticed; melody 2
  // was never kept and has to fail.
  expect(await files.getFile(melody())).toEqual(file);
  await expect(files.getFile(melody('2'))).rejects.toThrow('Network Error');

  app.dispatch(authAC.logoffStart());
  await app.until(({ auth }) => auth.currentState.startsWith('logoff') && !auth.data.auth_token);
  expect(await files.getIsFileExist(melody())).toBe(false);
});

it('renews an expired sign-in by itself', async () => {
  // The first answer is refused as unauthorised, the service renews the token and sends the
  // request once more.
  app.operator.expireTokens();

  expect(await files.getFile(melody())).toMatchObject({ name: '1.mp3' });
});

it('keeps nothing of a refused file', async () => {
  const recording: FileRequest = { ...melody('404'), fileType: IFileType.callRecord };
  const photo = attachment('http://operator/blob/attachment/none/1');
  for (const request of [recording, photo]) {
    // The service accepts every HTTP status and itself throws the number as the message, before
    // anything is saved.
    await expect(files.getFile(request)).rejects.toThrow('404');
    expect(await files.getCacheFile(request)).toBeUndefined();
  }
});

it('fetches only the melody that was asked for last', async () => {
  // Each new sound calls off the others. Downloads 1 and 2 end with null, the cache holds nothing
  // for them, and getFile gives undefined.
  const all = await Promise.all(['1', '2', '3'].map((id) => files.getFile(melody(id))));

  expect(all.map((file) => file?.name)).toEqual([undefined, undefined, '3.mp3']);
});

it('waits for a file that is on its way already, and asks anew after it was called off', async () => {
  const downloads = vi.spyOn(axios, 'request');
  const [first, second] = await Promise.all([files.getFile(melody()), files.getFile(melody())]);
  expect(second).toEqual(first);
  // Two undefined results would be equal as well, so the file itself is checked too.
  expect(second).toBeTruthy();
  expect(downloads).toHaveBeenCalledOnce();

  const dropped = files.getFile(melody('2'));
  TrackPlayerInstance.clearTrackRequest();
  expect(await files.getFile(melody('2'))).toMatchObject({ name: '2.mp3' });
  await dropped;
});

it('tells attachments of the same name apart, and takes no name that leads elsewhere', async () => {
  const paths = ['photo-phone', 'photo-invoice'].map((name) =>
    attachment(`http://operator/files/${name}.png`),
  );
  // Attachments don't call each other off, so both arrive. Their paths differ by a hash of the
  // address.
  const [phone, invoice] = await Promise.all(paths.map(files.getFile));
  expect(phone?.path).not.toBe(invoice?.path);

  for (const fileId of ['../photo.png', '..', '']) {
    await expect(files.getFile({ ...paths[0], fileId })).rejects.toThrow('Not a file name');
  }
});
