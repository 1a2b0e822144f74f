export { useAndroidBackButton } from './useAndroidBackButton';
export { renderVeltoModal, type VeltoModalProps } from './VeltoModal';
