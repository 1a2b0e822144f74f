export { Pressable, type PressableProps } from './Pressable';
export { touchableHOC } from './touchableHOC';
