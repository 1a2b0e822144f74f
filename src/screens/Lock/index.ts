export { HiddenByLock } from './HiddenByLock';
export { renderVerifyCodeModal } from './renderVerifyCodeModal';
