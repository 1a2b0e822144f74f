import { filePickers } from '@/platform/files/filePickers';
import type { PickedFile } from '@/platform/files/filePickers.types';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { ToastService } from '../ToastService';
import { getFileUniqueKey } from './pickedFile';
import { transliterate } from './transliterate';

const MAX_FILES = 5;
const { fileSizeLimit } = texts.support.newRequest;

export type SetFiles = (update: (files: PickedFile[]) => PickedFile[]) => void;

const showError = (text: string) => ToastService.getInstance().showError(text);

/** Adds what was picked, without files that are too large, there already or too many. */
export function setFilesHandle(picked: PickedFile[], setFiles: SetFiles) {
  const fitting = picked.filter(({ size }) => (size ?? 0) < fileSizeLimit);
  if (fitting.length < picked.length) showError(texts.global.fileIsMore10mb);
  setFiles((files) => {
    const all = [...files, ...fitting];
    const keys = all.map(getFileUniqueKey);
    const different = all.filter((_file, index) => keys.indexOf(keys[index]) === index);
    // An updater may run while React draws, when no other component may be told anything.
    if (different.length > MAX_FILES) queueMicrotask(() => showError(texts.global.fileMax));
    return different.slice(0, MAX_FILES);
  });
}

const pick = async (choose: () => Promise<PickedFile[]>, setFiles: SetFiles) => {
  try {
    setFilesHandle(await choose(), setFiles);
  } catch {
    showError(texts.global.errorMessage);
  }
};

/** The action that adds photos to a list. */
export const onPressImage = (setFiles: SetFiles) => () =>
  pick(() => filePickers.pickPhotos(MAX_FILES), setFiles);

/** The action that adds documents to a list. */
export const onPressFile = (setFiles: SetFiles) => () =>
  pick(async () => {
    const files = await filePickers.pickDocuments();
    if (!Device.isAndroid) return files;
    return files.map((file) => ({ ...file, name: file.name && transliterate(file.name) }));
  }, setFiles);
