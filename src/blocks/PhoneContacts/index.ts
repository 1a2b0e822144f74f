export { openContacts } from './openContacts';
