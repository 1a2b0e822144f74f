export { VeltoSwitch } from './VeltoSwitch';
