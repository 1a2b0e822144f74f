export * from './getDotted';
