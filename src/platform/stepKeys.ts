/** For a focusable part that keys move by steps; phones have actions of their screen readers for that. */
export const stepKeys = (_onStep: (direction: 1 | -1) => void): object => ({});
