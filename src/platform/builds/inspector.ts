import type { StoreEnhancer } from 'redux';

/** Asked for only here, so that a released application doesn't even contain it. */
export const connectInspector = (mask: (message: string) => string): StoreEnhancer | undefined =>
  __DEV__ ? (require('./reactotron') as typeof import('./reactotron')).connectReactotron(mask) : undefined;
