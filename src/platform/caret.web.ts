const countSigns = (text: string) => text.match(/[\p{L}\p{N}]/gu)?.length ?? 0;

/**
 * A mask rewrites what is typed, and browsers then move the caret to the end: the next digit would land there.
 * Called with what was typed, this takes the caret back behind the same letters and digits.
 */
export const holdCaret = (typed: string) => {
  const field = document.activeElement;
  if (!(field instanceof HTMLInputElement) || field.value !== typed) return;
  const caret = field.selectionEnd;
  // At the end it stays there; some kinds of fields don't tell where it is.
  if (caret === null || caret === typed.length) return;
  const signs = countSigns(typed.slice(0, caret));
  // By then the field shows the masked text.
  queueMicrotask(() => {
    const { value } = field;
    if (value === typed) return;
    let place = 0;
    while (place < value.length && countSigns(value.slice(0, place)) < signs) place++;
    field.setSelectionRange(place, place);
  });
};
