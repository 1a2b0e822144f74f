/*
 * Checks that secrets are masked in objects, in finished text and in what a whole sign-in writes.
 * The secret samples are an S with a digit, so one pattern finds any that slipped through.
 */
import { expect, it, vi } from 'vitest';
import { startTestStore } from '@/testing/startTestStore';
import { maskSecrets, maskText } from './Log';

// With logging disabled nothing would be written, and with LOG_NETWORK on the headers would be
// left out.
vi.mock('./BuildFlags', () => ({ BuildFlags: { DISABLE_LOGGING: false, LOG_NETWORK: false } }));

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
  // The quote and the backslash in the password are escaped here and once more when the body is
  // quoted below, so the mask must find the closing quote by its number of backslashes.
  const body = JSON.stringify({ username: 'anna', password: 'S"1\\"', code: 'S2' });
  const query = 'mutation { memberUpdate(id: "7", password: "S3") { code status } }';
  const shown = maskText(JSON.stringify({ headers: { Authorization: 'Bearer S4' }, body, query }));

  expect(shown).not.toMatch(/S"?\d/);
  // Parsing twice shows that masking left both layers valid JSON.
  expect(JSON.parse(JSON.parse(shown).body).username).toBe('anna');
  expect(JSON.parse(shown).query).toContain('memberUpdate(id: "7"');
});

it('shows the headers of requests to the application server, and no token', async () => {
  const log = vi.spyOn(console, 'log').mockReturnValue();
  const app = await startTestStore();
  await app.signIn();
  const shown = log.mock.calls.join('\n');

  expect(shown).toContain('Authorization: "***"');
  expect(shown).not.toContain(app.getState().auth.data.auth_token);
});
