export * from './colors';
export { globalStyles } from './globalStyles';
export { default as StylesHelper } from './StylesHelper';
export * from './typography';
