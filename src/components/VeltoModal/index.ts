export { modalHOC } from './modalHOC';
export { renderVeltoModal, VeltoModal, type VeltoModalProps } from './VeltoModal';
