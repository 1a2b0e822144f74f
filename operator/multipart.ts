/**
 * Splits the raw bytes of a multipart form into text fields and uploaded files. `parseForm` finds
 * the borders and `addPart` sorts each part by whether its head names a file. The work stays in
 * bytes, so file contents are never decoded as text.
 */
export interface UploadedFile {
  name: string;
  type: string;
  bytes: Uint8Array;
}

export interface Form {
  fields: Record<string, string>;
  files: UploadedFile[];
}

const boundaryOf = (contentType: string) => /boundary="?([^";]+)"?/i.exec(contentType)?.[1];

/** Reads the form that the application sends with files: `query`, `variables`, `files[0]`… */
export const parseForm = (contentType: string, body: Uint8Array): Form => {
  const boundary = boundaryOf(contentType);
  if (!boundary) {
    throw new SyntaxError('A form without a boundary');
  }
  const form: Form = { fields: {}, files: [] };
  const buffer = Buffer.from(body);
  const border = Buffer.from(`--${boundary}`);
  let start = buffer.indexOf(border);
  while (start >= 0) {
    const end = buffer.indexOf(border, start + border.length);
    // The closing mark begins with the border too, so the last part has ended by now.
    if (end < 0) {
      break;
    }
    // Cuts the line break after the border and the one before the next, two bytes each.
    addPart(form, buffer.subarray(start + border.length + 2, end - 2));
    start = end;
  }
  return form;
};

const addPart = (form: Form, part: Buffer) => {
  const headEnd = part.indexOf('\r\n\r\n');
  const head = part.subarray(0, headEnd).toString('utf8');
  const content = part.subarray(headEnd + 4);
  const name = /\bname="([^"]*)"/.exec(head)?.[1] ?? '';
  const file = /\bfilename="([^"]*)"/.exec(head)?.[1];
  if (file === undefined) {
    // Of two fields with one name the later wins.
    form.fields[name] = content.toString('utf8');
    return;
  }
  const type = /^content-type:\s*(.+)$/im.exec(head)?.[1]?.trim() ?? 'application/octet-stream';
  // Browsers write a quotation mark within a name this way.
  form.files.push({ name: file.replaceAll('%22', '"'), type, bytes: new Uint8Array(content) });
};
