/** A mask rewrites what is typed. Phones leave the caret in its place by themselves. */
export const holdCaret = (_typed: string) => undefined;
