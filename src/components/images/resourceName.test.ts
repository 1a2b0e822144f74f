/*
 * Checks one name holding capitals, a hyphen and a slash against both platforms' spellings.
 */
import { expect, it } from 'vitest';
import { resourceName } from './resourceName';

it('spells a picture as each platform names its resources', () => {
  expect(resourceName('Ic-Arrow/Up', false)).toBe('ic_arrow_up');
  expect(resourceName('Ic-Arrow/Up', true)).toBe('Ic-Arrow/Up');
});
