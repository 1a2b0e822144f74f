/*
 * Lets the user pick photos or documents and hands them on under stable addresses. Both pickers
 * end in `keep`, which moves the picker's copy into a cache folder named after its size and a
 * mark: the gallery's id for a photo, the time of the last change for a document. Backing out
 * gives an empty list.
 */
import { getDocumentAsync } from 'expo-document-picker';
import { cacheDirectory, getInfoAsync, makeDirectoryAsync, moveAsync } from 'expo-file-system/legacy';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { deviceInfo } from './deviceInfo';
import { DOCUMENT_TYPES, type FilePickers } from './filePickers.types';

/**
 * The pickers copy each file under a made-up name, another one every time. Here it gets its own name back, at a
 * place that the same file finds again.
 */
async function keep(copy: string, name: string, mark: string | number) {
  const info = await getInfoAsync(copy);
  const size = info.exists ? info.size : 0;
  // A size of 2048 and the mark `AB/12` give the folder `2048-AB-12`. The same file picked again
  // lands on the same path.
  const folder = `${cacheDirectory}picked/${`${size}-${mark}`.replace(/\W/g, '-')}/`;
  await makeDirectoryAsync(folder, { intermediates: true });
  // `..plan#1.pdf` becomes `_plan_1.pdf`. Since no `%` of the name remains, `toPath` undoes
  // exactly what `encodeURI` added.
  const uri = folder + encodeURI(name.replace(/^\.+|[/\\%#?]/g, '_'));
  await moveAsync({ from: copy, to: uri });
  return { uri, size };
}

const toPath = (uri: string) => decodeURI(deviceInfo.os === 'ios' ? uri.replace('file://', '') : uri);

export const filePickers: FilePickers = {
  pickPhotos: async (limit) => {
    const { assets } = await launchImageLibraryAsync({
      mediaTypes: ['images'],
      allowsMultipleSelection: true,
      selectionLimit: limit,
    });
    return Promise.all(
      (assets ?? []).map(async ({ uri: copy, fileName, assetId, mimeType = 'image/jpeg' }) => {
        const filename = fileName ?? copy.slice(copy.lastIndexOf('/') + 1);
        const { uri, size } = await keep(copy, filename, assetId ?? '');
        return { path: toPath(uri), mime: mimeType, size, filename, localIdentifier: assetId };
      }),
    );
  },

  pickDocuments: async () => {
    const { assets } = await getDocumentAsync({ type: DOCUMENT_TYPES, multiple: true });
    return Promise.all(
      (assets ?? []).map(async ({ uri: copy, name, mimeType, lastModified }) => {
        const { uri, size } = await keep(copy, name, lastModified);
        return { uri, fileCopyUri: uri, name, type: mimeType, size };
      }),
    );
  },
};
