export { Pressable, type PressableProps } from './Pressable';
export { PRESSED_OPACITY, TouchableOpacity } from './TouchableOpacity';
export { touchableHOC } from './touchableHOC';
