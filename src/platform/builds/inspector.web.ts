import type { StoreEnhancer } from 'redux';

/** A browser brings its own inspector. */
export const connectInspector = (_mask: (message: string) => string): StoreEnhancer | undefined => undefined;
