import type { SharedFile } from './shareFile.types';

/** Saves the file: a browser shares only right after a press, and the download of a recording takes longer. */
export const shareFile = async ({ path, name }: SharedFile): Promise<void> => {
  const link = document.createElement('a');
  link.href = path;
  link.download = name;
  link.hidden = true;
  document.body.append(link);
  link.click();
  link.remove();
};
