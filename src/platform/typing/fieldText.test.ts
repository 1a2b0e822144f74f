/*
 * Tests the least font size that text fields get in an iPhone's browser.
 */
import { StyleSheet } from 'react-native';
import { expect, it, vi } from 'vitest';

it("keeps an iPhone's browser from enlarging the page, and larger fields as they are", async () => {
  vi.stubGlobal('CSS', { supports: (name: string) => name === '-webkit-touch-callout' });
  // Imported only after the stub, because the browser check is a value and not a function.
  const { fieldText } = await import('./fieldText');
  const getSize = (fontSize: number) =>
    StyleSheet.flatten(fieldText([{ fontSize: 17 }, { fontSize }])).fontSize;
  expect([getSize(15), getSize(40)]).toEqual([16, 40]);
  vi.unstubAllGlobals();
});
