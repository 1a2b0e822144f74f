export { SwitchRow, switchRow, switchRow as default } from './switchRow';
