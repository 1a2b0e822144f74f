export { CountdownText } from './CountdownText';
export { Timer } from './Timer';
export { WaitButton } from './WaitButton';
