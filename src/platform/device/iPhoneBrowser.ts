/** Every browser of an iPhone has Safari's engine, whatever it calls itself. */
export const isIPhoneBrowser = globalThis.CSS?.supports('-webkit-touch-callout', 'none') ?? false;
