import { type RefObject, useLayoutEffect } from 'react';
import type { TextInput, TextStyle } from 'react-native';
import { useWindowSize } from '../device/windowSize';

/** For a text field of several lines: it is as high as its text. */
export const growingField = { fieldSizing: 'content' } as TextStyle;

const isKnown = globalThis.CSS?.supports('field-sizing', 'content') ?? true;

/** The same in browsers that don't know that style, such as Safari before its version 26. */
export const useGrowingField = (field: RefObject<TextInput | null>, text?: string | null) => {
  const { width } = useWindowSize();
  // biome-ignore lint/correctness/useExhaustiveDependencies: another text or another width takes other lines
  useLayoutEffect(() => {
    const element = field.current as unknown as HTMLElement | null;
    if (isKnown || element?.tagName !== 'TEXTAREA') return;
    const adjust = () => {
      // From its present height it would only grow.
      element.style.height = '0';
      element.style.height = `${element.scrollHeight}px`;
    };
    adjust();
    // Another font breaks the lines elsewhere.
    document.fonts.addEventListener('loadingdone', adjust);
    return () => document.fonts.removeEventListener('loadingdone', adjust);
  }, [field, text, width]);
};
