/** The form has drawn its errors by then. */
const DELAY = 100;

/** Leads to the first field of the page that isn't accepted. */
export const focusRefused = () => {
  setTimeout(() => {
    const fields = document.querySelectorAll<HTMLElement>('main [aria-invalid="true"]');
    [...fields].find((field) => field.getClientRects().length > 0)?.focus();
  }, DELAY);
};
