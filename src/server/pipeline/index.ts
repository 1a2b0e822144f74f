export * from './askers';
export * from './cycleHandler';
export * from './ErrorHandler';
export * from './graphHandler';
export * from './inTurn';
export * from './Reauthorization';
export * from './requestFailure';
export * from './resultCheck';
