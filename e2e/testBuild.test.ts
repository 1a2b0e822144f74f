/*
 * Opens one application as a test build and one without that flag, and checks that an entry found
 * in the first is missing from the second.
 */
import { expect, test } from 'vitest';
import { application } from './support/application';

const tested = application({ isTestBuild: true });
const released = application();

test('the entries for testers stand in test builds alone', async () => {
  const page = await tested.open();
  await page.getByText('SVG Icons').click();
  await page.getByRole('heading', { name: 'Иконки' }).waitFor();

  const ordinary = await released.open();
  // Counting does not wait, so a page that has drawn nothing yet would also give 0; the login
  // entry shows that it is drawn.
  await ordinary.getByTestId('GoToLogin').waitFor();
  expect(await ordinary.getByText('SVG Icons').count()).toBe(0);
});
