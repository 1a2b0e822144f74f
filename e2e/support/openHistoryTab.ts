import type { Page } from 'playwright-core';
import { expect } from 'vitest';

/** Opens the history after a first sign-in, past its hint. */
export async function openHistoryTab(page: Page) {
  const hint = page.getByRole('button', { name: 'Перейти к истории вызовов' });
  const isOpened = async () => {
    // The tabs take no presses in the first seconds, and the hint covers them.
    await page
      .getByRole('tab', { name: 'История' })
      .click({ timeout: 500 })
      .catch(() => undefined);
    return hint.isVisible();
  };
  await expect.poll(isOpened).toBe(true);
  await hint.click();
  await hint.waitFor({ state: 'detached' });
}
