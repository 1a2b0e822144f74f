export { withHide } from './withHide';
