export { AudioPlayer } from './AudioPlayer';
export { MINI_HEIGHT } from './heights';
