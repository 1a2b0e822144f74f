/*
 * Checks splitLinks on mixed Russian and Latin text, both for which addresses it finds and for
 * losing nothing.
 */
import { expect, it } from 'vitest';
import { splitLinks } from './splitLinks';

// A match ends at the last dot followed by letters, plus one slash, so "price/list?id=1" stays
// plain text in the third row.
it.each([
  ['Скидка 50% на https://velto.example сегодня', ['https://velto.example']],
  ['HTTP://VELTO.EXAMPLE/ и (https://сайт.рф).', ['HTTP://VELTO.EXAMPLE/', 'https://сайт.рф']],
  ['https://velto.example/price/list?id=1', ['https://velto.example/']],
  ['https://velto.example/docs/price.pdf, стр. 2', ['https://velto.example/docs/price.pdf']],
  ['velto.example и http://localhost', []],
])('finds the addresses of "%s" and keeps every character', (text, links) => {
  const runs = splitLinks(text);
  expect(runs.filter(({ isLink }) => isLink).map((run) => run.text)).toEqual(links);
  expect(runs.map((run) => run.text).join('')).toBe(text);
});
