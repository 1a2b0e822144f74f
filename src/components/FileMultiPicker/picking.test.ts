/*
 * Checks how picked files get into a list: the limits on size and number, duplicates, names on
 * either platform and a picker that fails. The tests share one list in `files`, which setFiles
 * updates at once, and read the outcome from the names in it and from the calls of the error
 * toast. Some switch the flags of Device, which are put back after each test.
 */
import { afterEach, beforeEach, expect, it, type MockInstance, vi } from 'vitest';
import { filePickers } from '@/platform/files/filePickers';
import type { PickedFile } from '@/platform/files/filePickers.types';
import { Device } from '@/services/Device';
import { ToastService } from '../ToastService';
import { getFileUniqueKey, onPressFile, onPressImage, type SetFiles, setFilesHandle, showFileName } from '.';

/**
 * Equals 10 * 1024 * 1024. A file must be smaller than this: LIMIT itself is refused, LIMIT - 1
 * passes.
 */
const LIMIT = 10485760;
const SIZE_ERROR = 'Файл должен быть до 10МБ';
const COUNT_ERROR = 'Вы можете приложить только 5 файлов';

let files: PickedFile[];
const setFiles: SetFiles = (update) => {
  files = update(files);
};
const photo = (path: string, size = 1): PickedFile => ({ path, mime: 'image/png', size });
/**
 * One photo for each letter: 'bca' gives three, with the paths 'b', 'c' and 'a', which are their
 * keys and shown names as well.
 */
const photos = (names: string) => [...names].map((name) => photo(name));
const toNames = () => files.map(showFileName).join('');

let toast: MockInstance<(text: string) => void>;
/**
 * Read before any test runs, so that afterEach can restore the real values.
 */
const { isIOS, isAndroid } = Device;
beforeEach(() => {
  files = [];
  toast = vi.spyOn(ToastService.getInstance(), 'showError');
});
afterEach(() => {
  Object.assign(Device, { isIOS, isAndroid });
});

// With 'abcd' held, 'efg' makes seven different files: five stay and one error is shown. With
// 'abcde' held, 'ea' brings nothing new, so the count stays at five without an error.
it.each([
  ['', [photo('a', LIMIT), photo('b', LIMIT - 1), photo('c', LIMIT)], 'b', [SIZE_ERROR]],
  ['ab', photos('bca'), 'abc', []],
  ['abcd', photos('efg'), 'abcde', [COUNT_ERROR]],
  ['abcde', photos('ea'), 'abcde', []],
])('adds to "%s" what is small, new and not too much', async (held, picked, result, errors) => {
  files = photos(held);
  setFilesHandle(picked, setFiles);
  // The error about the count is queued as a microtask; without this wait it would not have been
  // shown yet.
  await Promise.resolve();
  expect(toNames()).toBe(result);
  expect(toast.mock.calls.map(([text]) => text)).toEqual(errors);
});

it('writes document names in Latin letters on Android only', async () => {
  const name = 'Объём за май Я.pdf';
  vi.spyOn(filePickers, 'pickDocuments').mockResolvedValue([{ uri: 'u', name, size: 1 }]);
  await onPressFile(setFiles)();
  expect(toNames()).toBe("Ob'yom_za_mai_Ya.pdf");
  files = [];
  Object.assign(Device, { isIOS: true, isAndroid: false });
  await onPressFile(setFiles)();
  expect(toNames()).toBe(name);
});

it('tells in words of its own that a picker failed, and keeps the list', async () => {
  files = photos('a');
  vi.spyOn(filePickers, 'pickPhotos').mockRejectedValue(new Error('User denied the permission'));
  await onPressImage(setFiles)();
  expect(toast).toHaveBeenCalledWith('Не удалось выполнить действие, попробуйте позже.');
  expect(toNames()).toBe('a');
});

// The path's ending replaces HEIC in the camera's name. A null identifier falls back to the path
// as the key.
it("knows an iPhone's photos by their names and tells them apart without identifiers", () => {
  Object.assign(Device, { isIOS: true, isAndroid: false });
  expect(showFileName({ path: '/tmp/7F.jpg', filename: 'IMG_1.HEIC' })).toBe('IMG_1.jpg');
  expect(getFileUniqueKey({ path: '/tmp/7F.jpg', localIdentifier: 'one' })).toBe('one');
  expect(getFileUniqueKey({ path: '/tmp/7F.jpg', localIdentifier: null })).toBe('/tmp/7F.jpg');
});
