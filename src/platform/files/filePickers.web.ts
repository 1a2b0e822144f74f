import { DOCUMENT_TYPES, type FilePickers } from './filePickers.types';

/** The browser's own dialog; it knows no limit of files. */
const choose = (accept: string, { isSingle = false, withCamera = false } = {}) =>
  new Promise<File[]>((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.multiple = !isSingle;
    // Phones open the camera at once; elsewhere it is a choice of files.
    if (withCamera) input.capture = 'environment';
    input.accept = accept;
    input.hidden = true;
    const finish = () => {
      input.remove();
      resolve([...(input.files ?? [])]);
    };
    input.addEventListener('change', finish);
    input.addEventListener('cancel', finish);
    document.body.append(input);
    input.click();
  });

/** An address shows the same file again, so that one picked twice is known. */
const addresses = new Map<string, string>();

const getAddress = (file: File) => {
  const name = file.name.replace(/["\\]/g, '_');
  const key = `${file.size}-${file.lastModified}/${name}`;
  const address = addresses.get(key) ?? `${URL.createObjectURL(file)}#${key}`;
  addresses.set(key, address);
  return address;
};

export const filePickers: FilePickers = {
  takePicture: async (source) => {
    const [file] = await choose('image/*', { isSingle: true, withCamera: source === 'camera' });
    if (!file) return undefined;
    const { name, type, size } = file;
    return { uri: URL.createObjectURL(file), fileName: name, type: type || 'image/jpeg', size, file };
  },

  forget: ({ uri }) => {
    if (uri) URL.revokeObjectURL(uri);
  },

  // The browser forgets them with the page.
  forgetAll: () => undefined,

  pickPhotos: async () => {
    const files = await choose('image/*');
    return files.map((file) => ({
      path: getAddress(file),
      // Browsers don't know every kind of picture.
      mime: file.type || 'image/jpeg',
      size: file.size,
      file,
    }));
  },

  pickDocuments: async () => {
    const files = await choose(DOCUMENT_TYPES.join());
    return files.map((file) => {
      const uri = getAddress(file);
      return { uri, fileCopyUri: uri, name: file.name, type: file.type, size: file.size, file };
    });
  },
};
