export * from './FiltrationService';
export * from './markedText';
export * from './RxService';
export * from './useTyping';
