export { OutsidePress, type OutsidePressProps } from './OutsidePress';
