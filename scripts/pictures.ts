/**
 * Makes the pictures that the application shows from their sources in `assets/`:
 * the outlines and drawings that the scripts import, and one resource per picture for the phones.
 * `src/components/images/pictures.json` names every picture. To add one, put its SVG file into
 * `assets/drawings` (or an outline into `assets/glyphs`), name it there and run `npx tsx scripts/pictures.ts` (`npm start` does it too).
 */
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { glyphSvg } from '../src/components/images/glyphSvg';
import type { Picture } from '../src/components/images/pictures';

const root = fileURLToPath(new URL('..', import.meta.url));
const images = join(root, 'src/components/images');
const output = join(root, 'build/pictures');

const ANDROID = { mdpi: 1, hdpi: 1.5, xhdpi: 2, xxhdpi: 3, xxxhdpi: 4 };
const IOS = [1, 2, 3];
/** The name under which the push library looks for its icon; without it pushes carry its own. */
const PUSH_ICON = 'ic_stat_onesignal_default';

const readSvgFolder = (folder: string) =>
  Object.fromEntries(
    readdirSync(join(root, 'assets', folder))
      .filter((file) => file.endsWith('.svg'))
      .sort()
      .map((file) => [basename(file, '.svg'), readFileSync(join(root, 'assets', folder, file), 'utf8')]),
  );

const outlineOf = (svg: string) => svg.match(/ d="([^"]+)"/)?.[1] ?? '';

const write = (file: string, content: string | Uint8Array) => {
  mkdirSync(join(file, '..'), { recursive: true });
  writeFileSync(file, content);
};

const writeWhenChanged = (file: string, value: unknown) => {
  const text = `${JSON.stringify(value, null, 2)}\n`;
  if (!existsSync(file) || readFileSync(file, 'utf8') !== text) write(file, text);
};

const pictureSvgs = (glyphs: Record<string, string>, drawings: Record<string, string>) => {
  const pictures: Record<string, Picture> = JSON.parse(readFileSync(join(images, 'pictures.json'), 'utf8'));
  return Object.entries(pictures).map(([name, picture]) => {
    const { glyph, width, height } = picture;
    const source = glyph ? glyphs[glyph] : drawings[name];
    if (!source)
      throw new Error(`The picture ${name} has no file in assets/${glyph ? 'glyphs' : 'drawings'}`);
    if (!glyph && !source.includes(` width="${width}" height="${height}"`))
      throw new Error(`assets/drawings/${name}.svg is not ${width} × ${height}`);
    return [name, glyph ? glyphSvg(source, picture) : source] as const;
  });
};

export const makePictures = async () => {
  const glyphs = Object.fromEntries(
    Object.entries(readSvgFolder('glyphs')).map(([name, svg]) => [name, outlineOf(svg)]),
  );
  const drawings = Object.fromEntries(
    Object.entries(readSvgFolder('drawings')).map(([name, svg]) => [name, svg.replace(/\n\s*/g, '')]),
  );
  writeWhenChanged(join(images, 'glyphs.json'), glyphs);
  writeWhenChanged(join(images, 'drawings.json'), drawings);

  const pictures = pictureSvgs(glyphs, drawings);
  const appPictures = readSvgFolder('app');
  const script = readFileSync(fileURLToPath(import.meta.url), 'utf8');
  const stamp = createHash('sha256')
    .update(JSON.stringify([pictures, appPictures, script]))
    .digest('hex');
  const stampFile = join(output, 'stamp');
  if (existsSync(stampFile) && readFileSync(stampFile, 'utf8') === stamp) return;

  // Only a build for phones needs the renderer, so that it is loaded here and not at the top.
  const { Resvg } = await import('@resvg/resvg-js');
  const png = (svg: string, zoom = 1) =>
    new Resvg(svg, { fitTo: { mode: 'zoom', value: zoom }, font: { loadSystemFonts: false } })
      .render()
      .asPng();

  rmSync(output, { recursive: true, force: true });
  for (const [name, svg] of pictures) {
    const isPushIcon = name === 'notification_icon';
    // The package for local notes writes this resource itself.
    if (isPushIcon) write(join(output, 'app/notification-icon.png'), png(svg, 4));
    for (const [density, zoom] of Object.entries(ANDROID))
      write(join(output, `android/drawable-${density}/${isPushIcon ? PUSH_ICON : name}.png`), png(svg, zoom));
    const set = join(output, `ios/${name}.imageset`);
    for (const zoom of IOS) write(join(set, `${name}@${zoom}x.png`), png(svg, zoom));
    writeWhenChanged(join(set, 'Contents.json'), {
      images: IOS.map((zoom) => ({
        idiom: 'universal',
        filename: `${name}@${zoom}x.png`,
        scale: `${zoom}x`,
      })),
      info: { version: 1, author: 'expo' },
    });
  }
  for (const [name, svg] of Object.entries(appPictures)) write(join(output, `app/${name}.png`), png(svg));
  write(stampFile, stamp);
};

if (process.argv[1] === fileURLToPath(import.meta.url)) makePictures();
