export { MainLoader } from './MainLoader';
export { Spinner } from './Spinner';
