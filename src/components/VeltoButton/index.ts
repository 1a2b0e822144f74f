export type { ButtonTitleHandle } from './ButtonTitle';
export { IButtonSize, IButtonType } from './buttonStyles';
export { VeltoButton, type VeltoButtonProps } from './VeltoButton';
