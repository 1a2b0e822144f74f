/** For marks that say something by their colour alone, and for a text that stands on one. */
export const ownColors: object = {};
