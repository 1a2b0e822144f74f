export { renderVerifyCodeModal } from './renderVerifyCodeModal';
