export { CountdownText } from './CountdownText';
export { Timer } from './Timer';
export { useCountdown } from './useCountdown';
export { WaitButton } from './WaitButton';
