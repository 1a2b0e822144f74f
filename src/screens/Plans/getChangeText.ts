/** "… на «Максимальная»": the name stands on a line of its own, and "на" on none. */
export const getChangeText = (details: string, name = '') =>
  `${details.replace(/ (\S+)$/, '\u00a0$1')}\n«${name}»`;
