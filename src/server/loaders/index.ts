export * from './ILoaderName';
export * from './Loader';
export * from './reasons';
export * from './requestState';
export * from './sharedLoaders';
