export { initialConfigurationReject, SkippedStep } from './initialConfigurationReject';
