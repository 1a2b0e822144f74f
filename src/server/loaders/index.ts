export * from './ILoaderName';
export * from './Loader';
export * from './requestState';
export * from './sharedLoaders';
