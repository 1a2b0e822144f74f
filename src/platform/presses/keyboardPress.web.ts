// Nor does a pressed text show that it has been hit.
if (globalThis.document) {
  const style = document.createElement('style');
  style.textContent = '[data-pressable]:active { opacity: 0.6; }';
  document.head.append(style);
}

/** Browsers give a pressable text no keys: spread this beside its `onPress`. */
export const keyboardPress = (press?: () => void): object =>
  press
    ? {
        dataSet: { pressable: 'text' },
        onKeyDown: (event: KeyboardEvent) => {
          if (event.key !== 'Enter' && event.key !== ' ') return;
          event.preventDefault();
          event.stopPropagation();
          press();
        },
      }
    : {};
