export * from './entryMasks';
export * from './marks';
export * from './measures';
export * from './money';
export * from './periods';
export * from './phone';
export * from './validation';
export * from './words';
