/** A file as the document, image or camera picker returned it. */
export interface PickedFile {
  name?: string | null;
  fileCopyUri?: string | null;
  type?: string | null;
  mime?: string;
  path?: string;
  fileName?: string;
  uri?: string;
  size?: number | null;
  /** A photo's name in the gallery of an iPhone, and what tells it apart there. */
  filename?: string;
  localIdentifier?: string | null;
  /** The browser's own file, which a form there needs. */
  file?: Blob;
}

export interface FilePickers {
  /** Several photos at once. Nothing when the user backs out; the same photo always has the same path. */
  pickPhotos: (limit: number) => Promise<PickedFile[]>;
  /** Several documents at once. Nothing when the user backs out; the same one always has the same address. */
  pickDocuments: () => Promise<PickedFile[]>;
  /** One picture; nothing when the user backs out. Fails without a camera or the right to use it. */
  takePicture: (source: 'camera' | 'gallery') => Promise<PickedFile | undefined>;
  /** Removes the copy that the phone made of a picture taken so. */
  forget: (picture: PickedFile) => void;
  /** Removes all copies. What is attached to a request may be on its way long after its screen has closed. */
  forgetAll: () => void;
}

export const DOCUMENT_TYPES = [
  'image/*',
  'application/msword',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  'application/vnd.ms-excel',
  'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  'application/pdf',
  'text/plain',
  'application/vnd.ms-powerpoint',
  'application/vnd.openxmlformats-officedocument.presentationml.presentation',
];
