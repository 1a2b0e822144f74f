/** Phones would raise their keyboard over what tells the reason. */
export const focusRefused = () => {};
