import drawings from './drawings.json';
import { glyphSvg } from './glyphSvg';
import glyphs from './glyphs.json';
import { mapPictures, type Picture, type TImage } from './pictures';

const outlines: Record<string, string> = glyphs;
const drawn: Record<string, string> = drawings;

const getSvg = (name: TImage, picture: Picture) =>
  picture.glyph ? glyphSvg(outlines[picture.glyph] ?? '', picture) : (drawn[name] ?? '');

// A browser has no resources of the application, so that each source carries its picture.
const imageSources = mapPictures((name, picture) => ({
  uri: `data:image/svg+xml,${encodeURIComponent(getSvg(name, picture))}`,
}));

export default imageSources;
