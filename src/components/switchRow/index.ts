export { switchRow, switchRow as default } from './switchRow';
