/*
 * Keeps downloaded files in the system's cache directory, one subfolder per `folder`. A save
 * writes to a temporary file beside those folders and then moves it into place, so `find` meets
 * only complete files.
 */
import { Directory, File, Paths } from 'expo-file-system';
import type { FileCache } from './fileCache.types';

const root = () => new Directory(Paths.cache, 'server-files');

/**
 * Tells apart two saves begun within the same millisecond.
 */
let savings = 0;

const find: FileCache['find'] = async (folder, name) => {
  const file = new File(root(), folder, name);
  return file.exists ? { name, path: file.uri } : undefined;
};

export const fileCache: FileCache = {
  find,
  save: async (folder, name, content) => {
    const directory = new Directory(root(), folder);
    // This also creates the root, where the unfinished file is written next; a folder that exists
    // already is no error.
    directory.create({ intermediates: true, idempotent: true });
    // A full disk or a closed application leaves half a file, which must not pass for the whole one.
    const unfinished = new File(root(), `unfinished-${Date.now()}-${savings++}`);
    try {
      unfinished.write(new Uint8Array(content));
      await unfinished.move(new File(directory, name), { overwrite: true });
    } catch (error) {
      if (unfinished.exists) unfinished.delete();
      throw error;
    }
  },
  remove: async (folder, name) => {
    const file = new File(root(), folder, name);
    if (file.exists) file.delete();
  },
  clear: async (folder) => {
    const directory = folder ? new Directory(root(), folder) : root();
    if (directory.exists) directory.delete();
  },
};
