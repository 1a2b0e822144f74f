export * from './account/selectors';
export * from './alert/selectors';
export * from './app/selectors';
export * from './auth/selectors';
export * from './graphAPI/loaderSelectors';
export * from './graphAPI/selectors';
export * from './product/selectors';
export * from './settings/selectors';
