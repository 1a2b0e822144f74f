/**
 * Starts the page anew when another tab of the browser writes or removes this stored value.
 * Tests also run the start-up without a page.
 */
export const reloadOnChangeElsewhere = (name: string) =>
  globalThis.addEventListener?.('storage', ({ key }) => {
    if (key === name) globalThis.location.reload();
  });
