import { expect, it } from 'vitest';
import { maskSecrets, maskText } from './Log';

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

it('hides it in a written message too, in whichever text it is quoted', () => {
  const body = JSON.stringify({ username: 'anna', password: 'S"1\\"', code: 'S2' });
  const query = 'mutation { memberUpdate(id: "7", password: "S3") { code status } }';
  const shown = maskText(JSON.stringify({ headers: { Authorization: 'Bearer S4' }, body, query }));

  expect(shown).not.toMatch(/S"?\d/);
  expect(JSON.parse(JSON.parse(shown).body).username).toBe('anna');
  expect(JSON.parse(shown).query).toContain('memberUpdate(id: "7"');
});
