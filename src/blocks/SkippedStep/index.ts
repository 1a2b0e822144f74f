export { initialConfigurationReject } from './initialConfigurationReject';
