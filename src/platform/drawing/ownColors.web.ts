/**
 * For marks that say something by their colour alone, and for a text that stands on one: Windows' high contrast would
 * paint them like the page.
 */
export const ownColors: object = { forcedColorAdjust: 'none' };
