export { VeltoHint } from './VeltoHint';
