/** The frame in which every outline of `assets/glyphs` is drawn. */
export const glyphViewBox = '0 -960 960 960';

export const glyphSvg = (outline: string, color = '#37474F', size = 24) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="${glyphViewBox}" fill="${color}"><path d="${outline}"/></svg>`;
