export { renderVerifyCodeModal, VerifyCodeModal } from './renderVerifyCodeModal';
