import pictures from './pictures.json';

/** The name of a picture. `TImage.ic_back` is the name as a value. */
export type TImage = keyof typeof pictures;

export interface Picture {
  /** An outline of `assets/glyphs`; without it the picture is a drawing of `assets/drawings`. */
  glyph?: string;
  color?: string;
  /** Thin glyphs get an outline in their own colour. */
  bold?: boolean;
  size?: number;
  width?: number;
  height?: number;
}

export interface ImageSize {
  width: number;
  height: number;
}

const names = Object.keys(pictures) as TImage[];

export const mapPictures = <T>(map: (name: TImage, picture: Picture) => T) =>
  Object.fromEntries(names.map((name) => [name, map(name, pictures[name])])) as Record<TImage, T>;

export const TImage = mapPictures((name) => name) as { readonly [Name in TImage]: Name };

/** The natural size of each picture: an image view without a size shows nothing. */
export const imageSizes = mapPictures(
  (_name, { size = 24, width = size, height = size }): ImageSize => ({ width, height }),
);
