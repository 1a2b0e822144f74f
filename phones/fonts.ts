/*
 * Estimates how wide a text is drawn in Roboto or Inter by adding up the advance widths stored in
 * WOFF files of the fontsource packages. `measureBy` settles the weight, `widthsOf` takes that
 * weight's widths from a cache or has `readWidths` fill them from two files, and the sum is scaled
 * by the font size. The files are read synchronously at the first text of a font and weight; later
 * texts cost only lookups.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { inflateSync } from 'node:zlib';
import type { Platform } from './build';

const FOLDER = fileURLToPath(new URL('../node_modules/@fontsource/', import.meta.url));

export const FONTS = { android: 'roboto', ios: 'inter' };
const WEIGHTS = [400, 500, 600, 700];
/** For letters that the files don't hold. */
const USUAL_WIDTH = 0.6;

/** Reads from a font file how wide each letter is, in parts of the font's size. */
function readWidths(path: string, widths: Map<number, number>) {
  const file = readFileSync(path);
  const tables = new Map<string, Buffer>();
  for (let index = 0; index < file.readUInt16BE(12); index++) {
    // A WOFF header takes 44 bytes and each directory entry 20, so the third table is described at
    // 84: its tag, then offset, packed length and full length.
    const entry = 44 + 20 * index;
    const [offset, packed, length] = [4, 8, 12].map((part) => file.readUInt32BE(entry + part));
    const bytes = file.subarray(offset, offset + packed);
    // Equal lengths mean that the table is stored as it is, and inflating it would throw.
    tables.set(file.toString('latin1', entry, entry + 4), packed < length ? inflateSync(bytes) : bytes);
  }
  const table = (name: string) => {
    const found = tables.get(name);
    if (!found) throw new Error(`${path} has no table "${name}"`);
    return found;
  };
  const unitsPerEm = table('head').readUInt16BE(18);
  const measured = table('hhea').readUInt16BE(34);
  const advances = table('hmtx');
  // Glyphs after the last measured one share its width, hence the cap.
  const advanceOf = (glyph: number) => advances.readUInt16BE(4 * Math.min(glyph, measured - 1)) / unitsPerEm;

  // Segments of neighbouring letters: their ends, starts, shifts, and where lists of single glyphs begin.
  const letters = table('cmap').subarray(table('cmap').readUInt32BE(8));
  if (letters.readUInt16BE(0) !== 4) throw new Error(`${path} lists its letters in another way`);
  const size = letters.readUInt16BE(6);
  // `size` is twice the number of segments. With three it is 6, and the ends begin at 14, the
  // starts at 22, the shifts at 28 and the lists at 34.
  for (let at = 14; at < 14 + size; at += 2) {
    const end = letters.readUInt16BE(at);
    const start = letters.readUInt16BE(at + size + 2);
    const shift = letters.readUInt16BE(at + 2 * size + 2);
    const listAt = at + 3 * size + 2;
    const list = letters.readUInt16BE(listAt);
    for (let letter = start; letter <= end && letter !== 0xffff; letter++) {
      // The offset of a list counts from the place where it is stored itself.
      const listed = list ? letters.readUInt16BE(listAt + list + 2 * (letter - start)) : letter;
      // Shifts wrap at 65536: letter 65 with shift 65500 gives glyph 29. Glyph 0 stands for a
      // missing letter, which is left to `USUAL_WIDTH`.
      const glyph = list && !listed ? 0 : (listed + shift) & 0xffff;
      if (glyph) widths.set(letter, advanceOf(glyph));
    }
  }
}

const known = new Map<string, Map<number, number>>();
function widthsOf(platform: Platform, weight: number) {
  const font = FONTS[platform];
  const name = `${font} ${weight}`;
  const widths = known.get(name) ?? new Map<number, number>();
  if (!known.has(name)) {
    known.set(name, widths);
    for (const letters of ['cyrillic', 'latin']) {
      readWidths(join(FOLDER, font, 'files', `${font}-${letters}-${weight}-normal.woff`), widths);
    }
  }
  return widths;
}

/** How wide a text is in the phone's own font. */
export const measureBy =
  (platform: Platform) =>
  (
    text: string,
    { fontSize = 14, fontWeight = 400 }: { fontSize?: number; fontWeight?: number | string },
  ) => {
    const wanted = fontWeight === 'bold' ? 700 : Number(fontWeight) || 400;
    // Takes the next heavier weight on offer: 450 becomes 500, 300 becomes 400, and anything above
    // 700 stays at 700.
    const widths = widthsOf(platform, WEIGHTS.find((weight) => weight >= wanted) ?? 700);
    let width = 0;
    for (const letter of text) width += widths.get(letter.codePointAt(0) ?? 0) ?? USUAL_WIDTH;
    return width * fontSize;
  };
