/** Phones need no more than `onPress` to make a text pressable. */
export const keyboardPress = (_press?: () => void): object => ({});
