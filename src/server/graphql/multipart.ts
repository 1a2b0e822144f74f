import type { PickedFile } from '@/platform/files/filePickers.types';
import { Device } from '@/services/Device';

export interface FileReference {
  name: string;
  uri: string;
  type: string;
}

const lastSegment = (path: string) => path.slice(path.lastIndexOf('/') + 1);

/** The pickers name the same things differently; the form wants one shape. */
export function toFileReference(file: PickedFile): FileReference {
  if (file.fileCopyUri) {
    return { name: file.name ?? lastSegment(file.fileCopyUri), uri: file.fileCopyUri, type: file.type ?? '' };
  }
  if (file.mime) {
    const path = file.path ?? '';
    return { name: lastSegment(path), uri: Device.isIOS ? `file://${path}` : path, type: file.mime };
  }
  const uri = file.uri ?? '';
  return {
    name: file.fileName || (uri.includes('images/') ? uri.slice(uri.lastIndexOf('images/') + 7) : uri),
    uri: Device.isIOS ? uri.replace('file://', '/private') : uri,
    type: file.type ?? '',
  };
}

/** The document, its variables and its files, in the order in which the server reads them. */
export function getFormData(query: string, variables?: string, files: PickedFile[] = []): FormData {
  const form = new FormData();
  form.append('query', query);
  if (variables) form.append('variables', variables);
  files.forEach((file, index) => {
    const reference = toFileReference(file);
    // A browser's form takes the file itself, a phone's a reference to it.
    if (file.file) form.append(`files[${index}]`, file.file, reference.name);
    else form.append(`files[${index}]`, reference as unknown as Blob);
  });
  return form;
}
