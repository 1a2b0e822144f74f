export { InternetError } from './InternetError';
