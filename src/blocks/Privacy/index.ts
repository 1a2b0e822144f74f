export { PrivacyModal } from './PrivacyModal';
