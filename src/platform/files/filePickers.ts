/*
 * Gets photos, documents or a single picture from the phone and manages the copies that the
 * pickers leave in the cache. Picks of several files go through `keep`, which moves each copy to a
 * path built from its size, mark and name. A single picture skips that step and stays where the
 * picker put it. The copies remain until `forget` or `forgetAll` deletes them.
 */
import { getDocumentAsync } from 'expo-document-picker';
import {
  cacheDirectory,
  deleteAsync,
  getInfoAsync,
  makeDirectoryAsync,
  moveAsync,
} from 'expo-file-system/legacy';
import {
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  UIImagePickerPreferredAssetRepresentationMode,
} from 'expo-image-picker';
import { deviceInfo } from '../device/deviceInfo';
import { DOCUMENT_TYPES, type FilePickers } from './filePickers.types';

const PICKED = `${cacheDirectory}picked`;

/**
 * The pickers copy each file under a made-up name, another one every time. Here it gets its own name back, at a
 * place that the same file finds again.
 */
async function keep(copy: string, name: string, mark: string | number) {
  const info = await getInfoAsync(copy);
  const size = info.exists ? info.size : 0;
  // The mark is a photo's gallery id or a document's time of change. With size 500 and mark 17000
  // the folder is `500-17000`; files that differ only in name share it.
  const folder = `${PICKED}/${`${size}-${mark}`.replace(/\W/g, '-')}/`;
  await makeDirectoryAsync(folder, { intermediates: true });
  // Slashes would lead into other folders, and `#` or `?` would cut the address short. `.a/b
  // c.txt` ends as `_a_b%20c.txt`.
  const uri = folder + encodeURI(name.replace(/^\.+|[/\\%#?]/g, '_'));
  await moveAsync({ from: copy, to: uri });
  return { uri, size };
}

/**
 * Gives a readable path: `%20` is a space again, and on iOS the scheme goes, too.
 */
const toPath = (uri: string) => decodeURI(deviceInfo.os === 'ios' ? uri.replace('file://', '') : uri);

/** iPhones keep their photos in a format that few others can show. */
const PICTURES: ImagePickerOptions = {
  mediaTypes: ['images'],
  preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
};

/** Small print stays readable, and the picture gets through a weak connection. */
const ONE_PICTURE: ImagePickerOptions = { ...PICTURES, quality: 0.8 };

async function takePhoto() {
  const { granted } = await requestCameraPermissionsAsync();
  // Without the permission the caller gets a rejection, which differs from the `undefined` of a
  // user who backs out.
  if (!granted) throw new Error('The camera is not allowed');
  return launchCameraAsync(ONE_PICTURE);
}

export const filePickers: FilePickers = {
  takePicture: async (source) => {
    const { assets } = await (source === 'camera' ? takePhoto() : launchImageLibraryAsync(ONE_PICTURE));
    const [picture] = assets ?? [];
    if (!picture) return undefined;
    const { uri, fileName, mimeType = 'image/jpeg', fileSize } = picture;
    return { uri, fileName: fileName ?? uri.slice(uri.lastIndexOf('/') + 1), type: mimeType, size: fileSize };
  },

  forget: ({ uri }) => {
    // Nobody waits for the deletion, so a failure is swallowed; a file already gone is no error.
    if (uri) deleteAsync(uri, { idempotent: true }).catch(() => undefined);
  },

  forgetAll: () => {
    // The second folder holds the pictures that never went through `keep`.
    for (const folder of [PICKED, `${cacheDirectory}ImagePicker`])
      deleteAsync(folder, { idempotent: true }).catch(() => undefined);
  },

  pickPhotos: async (limit) => {
    const { assets } = await launchImageLibraryAsync({
      ...PICTURES,
      allowsMultipleSelection: true,
      selectionLimit: limit,
    });
    // The files are moved side by side, and one failed move rejects the whole pick.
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
