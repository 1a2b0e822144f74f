import { expect, it } from 'vitest';
import { maskSecrets } from './Log';

it('hides whatever signs a person in, however deep it lies', () => {
  const shown = JSON.stringify(
    maskSecrets({
      username: 'anna',
      password: 'S1',
      code: 'S2',
      status: 200,
      data: { result: 1000, auth_token: 'S3', refresh_token: 'S4', list: [{ ticket: 'S5' }] },
      headers: { Authorization: 'Bearer S6' },
    }),
  );
  expect(shown).not.toMatch(/S\d/);
  expect(shown).toContain('"username":"anna"');
  expect(shown).toContain('"result":1000');
});
