/*
 * Pins what withoutGaps does with nulls: gone from lists, an empty string for a record's name,
 * kept elsewhere.
 */
import { expect, it } from 'vitest';
import { withoutGaps } from './withoutGaps';

it('leaves out records that are missing, and names those without a name', () => {
  const answer = { members: [null, { id: '1', name: null, email: null, groups: [null] }], account: null };
  expect(withoutGaps(answer)).toEqual({
    members: [{ id: '1', name: '', email: null, groups: [] }],
    account: null,
  });
});
