export interface SharedFile {
  path: string;
  /** MIME type. */
  type: string;
  title: string;
  /** With its extension: the name under which a browser saves it. */
  name: string;
}
