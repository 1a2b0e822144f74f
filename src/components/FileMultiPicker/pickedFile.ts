import type { PickedFile } from '@/platform/files/filePickers.types';
import { Device } from '@/services/Device';

const getNameFromPath = (path: string) =>
  path.slice(Math.max(path.lastIndexOf('/'), path.lastIndexOf('\\')) + 1);

/** Photos have a path, documents an address. */
export const getFilePath = ({ path, uri }: PickedFile) => path || uri;

export const getFileName = ({ path, uri }: PickedFile) => (path ? getNameFromPath(path) : uri);

export const getFileType = ({ mime, type }: PickedFile) => mime || type;

/** What the user knows the file by. */
export function showFileName({ path, uri, name, filename }: PickedFile): string | undefined {
  if (!path) return name || uri;
  const ownName = getNameFromPath(path);
  if (!Device.isIOS || !filename) return ownName;
  // A converted photo keeps its old name with the camera's ending.
  return filename.replace('HEIC', ownName.match(/\.(\w+)$/)?.[1] ?? ownName);
}

/** The same for a file that is picked again. */
export const getFileUniqueKey = ({ path, uri, localIdentifier }: PickedFile) =>
  (Device.isIOS && localIdentifier) || path || uri;
