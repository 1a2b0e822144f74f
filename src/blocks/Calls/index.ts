export { CallActionSheet } from './CallActionSheet';
export { CallTotals } from './CallTotals';
export { ContextCalls } from './ContextCalls';
