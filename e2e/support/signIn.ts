import type { Page } from 'playwright-core';

/** From the welcome screen to the sign-in form. */
export const openForm = (page: Page) => page.getByTestId('GoToLogin').click();

/** Fills in a field and presses the return key. */
export async function send(page: Page, label: string, value: string) {
  await page.getByLabel(label).fill(value);
  await page.getByLabel(label).press('Enter');
}

/** Sends account and password from the open form. */
export async function sendPassword(page: Page, login: string, password = 'demo') {
  await page.getByTestId('LoginField').fill(login);
  await page.getByTestId('PasswordField').fill(password);
  await page.getByTestId('LoginSuccessBtn').click();
}

/** Passes the offer of a PIN code that follows every sign-in, and waits for the home screen. */
export async function enterHome(page: Page) {
  await page.getByText('Пропустить').click();
  await page.getByText('Остаток на счете').waitFor();
}

/** A fresh installation's whole way in. */
export async function signIn(page: Page, login = 'demo') {
  await openForm(page);
  await sendPassword(page, login);
  await enterHome(page);
}
