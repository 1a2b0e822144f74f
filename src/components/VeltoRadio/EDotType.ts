/** The looks of a choice's dot; those ending in "Right" stand at the row's right end. */
export enum EDotType {
  dot = 'dot',
  check = 'check',
  blackCheck = 'blackCheck',
  greenCheck = 'greenCheck',
  checkBox = 'checkBox',
  checkBoxGreen = 'checkBoxGreen',
  checkCircleGreen = 'checkCircleGreen',
  dotRight = 'dotRight',
  dotCheckRight = 'dotCheckRight',
  greenCheckRight = 'greenCheckRight',
}

export const rightDots: readonly (EDotType | undefined)[] = [
  EDotType.dotRight,
  EDotType.dotCheckRight,
  EDotType.greenCheckRight,
];

/** These look like boxes to tick, whatever list they stand in. */
export const boxDots: readonly (EDotType | undefined)[] = [
  EDotType.checkBox,
  EDotType.checkBoxGreen,
  EDotType.dotCheckRight,
];
