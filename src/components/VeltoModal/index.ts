export { useAndroidBackButton } from './useAndroidBackButton';
export { VeltoModal, type VeltoModalProps } from './VeltoModal';
