import type { Page } from 'playwright-core';
import { expect } from 'vitest';

/** Opens the last tab. */
export async function openMore(page: Page) {
  const isOpened = async () => {
    await page.getByRole('tab', { name: 'Еще' }).click();
    return page.getByRole('button', { name: 'Выйти', exact: true }).isVisible();
  };
  // The tabs take no presses in the first seconds.
  await expect.poll(isOpened).toBe(true);
}
