export { EnvSelector } from './EnvSelector';
