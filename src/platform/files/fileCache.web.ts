import type { CachedFile, FileCache } from './fileCache.types';

/** They last as long as the page: without network that can't be loaded anew anyway. */
const files = new Map<string, CachedFile>();

const keyOf = (folder: string, name: string) => `${folder}/${name}`;

const forget = (key: string) => {
  const file = files.get(key);
  if (file) URL.revokeObjectURL(file.path);
  files.delete(key);
};

export const fileCache: FileCache = {
  find: async (folder, name) => files.get(keyOf(folder, name)),
  save: async (folder, name, content, type) => {
    const key = keyOf(folder, name);
    // Whoever plays the earlier copy goes on with it.
    if (!files.has(key)) files.set(key, { name, path: URL.createObjectURL(new Blob([content], { type })) });
  },
  remove: async (folder, name) => forget(keyOf(folder, name)),
  clear: async (folder) => {
    for (const key of [...files.keys()]) if (!folder || key.startsWith(keyOf(folder, ''))) forget(key);
  },
};
