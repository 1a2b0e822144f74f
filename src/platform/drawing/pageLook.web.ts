import cyrillic400 from '@fontsource/roboto/files/roboto-cyrillic-400-normal.woff2';
import cyrillic500 from '@fontsource/roboto/files/roboto-cyrillic-500-normal.woff2';
import cyrillic600 from '@fontsource/roboto/files/roboto-cyrillic-600-normal.woff2';
import cyrillic700 from '@fontsource/roboto/files/roboto-cyrillic-700-normal.woff2';
import latin100 from '@fontsource/roboto/files/roboto-latin-100-normal.woff2';
import latin400 from '@fontsource/roboto/files/roboto-latin-400-normal.woff2';
import latin500 from '@fontsource/roboto/files/roboto-latin-500-normal.woff2';
import latin600 from '@fontsource/roboto/files/roboto-latin-600-normal.woff2';
import latin700 from '@fontsource/roboto/files/roboto-latin-700-normal.woff2';
import signs100 from '@fontsource/roboto/files/roboto-latin-ext-100-normal.woff2';
import signs400 from '@fontsource/roboto/files/roboto-latin-ext-400-normal.woff2';
import signs500 from '@fontsource/roboto/files/roboto-latin-ext-500-normal.woff2';
import signs600 from '@fontsource/roboto/files/roboto-latin-ext-600-normal.woff2';
import signs700 from '@fontsource/roboto/files/roboto-latin-ext-700-normal.woff2';

const files: Record<string, Record<number, string>> = {
  'U+0000-00FF, U+2000-206F, U+2122, U+2191, U+2193, U+2212': {
    // Only figures are ever that thin.
    100: latin100,
    400: latin400,
    500: latin500,
    600: latin600,
    700: latin700,
  },
  'U+0301, U+0400-045F, U+2116': {
    400: cyrillic400,
    500: cyrillic500,
    600: cyrillic600,
    700: cyrillic700,
  },
  // The sign of the rouble stands in a file of its own.
  'U+20BD': { 100: signs100, 400: signs400, 500: signs500, 600: signs600, 700: signs700 },
};

const faces = Object.entries(files).flatMap(([characters, weights]) =>
  Object.entries(weights).map(
    ([weight, file]) =>
      `@font-face { font-family: Roboto; font-weight: ${weight}; font-display: swap; unicode-range: ${characters}; src: url(${file}) format("woff2"); }`,
  ),
);

/**
 * Every text would ask for the system's own font first. A file is fetched once a text needs it, and until then
 * the text stands in that font. The ring gives way to any outline that a control sets itself.
 */
export const setPageLook = (ringColor: string) => {
  const style = document.createElement('style');
  style.textContent = `
    ${faces.join('\n')}
    #root, #root * { font-family: Roboto, system-ui, sans-serif; }
    main { outline: none; }
    :where(:focus-visible) { outline: 2px solid ${ringColor}; outline-offset: 2px; }
    /* The rows of a list cut off what reaches beyond them, and have their line at the edge. */
    li :where(:focus-visible) { outline-offset: -3px; }
  `;
  document.head.append(style);
};
