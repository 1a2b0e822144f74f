export { WithHide, withHide } from './withHide';
