export { renderVeltoModal, type VeltoModalProps } from './VeltoModal';
