export * from './colors';
export { globalStyles } from './globalStyles';
export { default as StylesHelper } from './StylesHelper';
export { textStyles } from './textStyles';
export * from './typography';
