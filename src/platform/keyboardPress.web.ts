/** Browsers give a pressable text no keys: spread this beside its `onPress`. */
export const keyboardPress = (press?: () => void): object =>
  press
    ? {
        onKeyDown: (event: KeyboardEvent) => {
          if (event.key !== 'Enter' && event.key !== ' ') return;
          event.preventDefault();
          event.stopPropagation();
          press();
        },
      }
    : {};
