export { modalHOC } from './modalHOC';
export { renderVeltoModal, type VeltoModalProps } from './VeltoModal';
