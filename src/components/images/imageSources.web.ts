import drawings from './drawings.json';
import { glyphSvg } from './glyphSvg';
import glyphs from './glyphs.json';
import { mapPictures } from './pictures';

const outlines: Record<string, string> = glyphs;
const drawn: Record<string, string> = drawings;

// A browser has no resources of the application, so that each source carries its picture.
const imageSources = mapPictures((name, { glyph, color, size }) => ({
  uri: `data:image/svg+xml,${encodeURIComponent(glyph ? glyphSvg(outlines[glyph] ?? '', color, size) : (drawn[name] ?? ''))}`,
}));

export default imageSources;
