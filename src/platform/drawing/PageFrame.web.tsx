import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { whenFocusIsFree } from '../dialogs/dialogFocus';
import { hasScreenKeyboard } from '../typing/screenKeyboard';
import { focusInView } from './enlargedPage';
import type { PageFrameProps } from './PageFrame.types';
import { setPageName } from './pageName';

/**
 * Does for a page what a browser does for a document: it names the tab, and the keyboard goes on where it left
 * the page, or begins at the top of a new one.
 */
export function PageFrame({ navigation, isPrivate, children }: PageFrameProps) {
  const frame = useRef<View>(null);
  useEffect(
    () => followPage(frame.current as unknown as HTMLElement, navigation, isPrivate),
    [navigation, isPrivate],
  );
  return (
    <View ref={frame} style={styles.frame}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });

function followPage(frame: HTMLElement, navigation: PageFrameProps['navigation'], isPrivate: boolean) {
  let main: HTMLElement | null = null;
  let lastFocused: HTMLElement | undefined;

  const takeFocus = () => {
    // A field that takes the focus by itself keeps it, and a late dialog's end moves nobody on.
    if (frame.contains(document.activeElement) || !navigation.isFocused()) return;
    // Nobody who comes back asked for the keyboard on the screen.
    const isField = lastFocused?.matches('input, textarea') && hasScreenKeyboard();
    if (!isField && lastFocused) focusInView(lastFocused);
    if (main && document.activeElement !== lastFocused) focusPage(main);
  };
  const look = () => {
    setPageName(isPrivate ? '' : (frame.querySelector('h1')?.textContent ?? ''));
    const found = frame.querySelector<HTMLElement>('main');
    if (found === main) return;
    main = found;
    // The page that has just been loaded stands in place of the one that waited for it.
    if (document.activeElement === document.body) whenFocusIsFree(takeFocus);
  };

  const observer = new MutationObserver(look);
  const enter = () => {
    look();
    whenFocusIsFree(takeFocus);
    observer.observe(frame, { childList: true, characterData: true, subtree: true });
  };
  const leave = () => observer.disconnect();
  const remember = ({ target }: FocusEvent) => {
    if (target !== main) lastFocused = target as HTMLElement;
  };

  frame.addEventListener('focusin', remember);
  const removers = [navigation.addListener('focus', enter), navigation.addListener('blur', leave)];
  if (navigation.isFocused()) enter();
  return () => {
    leave();
    frame.removeEventListener('focusin', remember);
    for (const remove of removers) remove();
  };
}

/** It can be focused for that one time only: the keys that scroll follow the press of whoever takes the mouse. */
function focusPage(main: HTMLElement) {
  const end = () => {
    main.removeAttribute('tabindex');
    main.removeEventListener('blur', end);
    main.removeEventListener('pointerdown', end);
  };
  main.tabIndex = -1;
  main.addEventListener('blur', end);
  main.addEventListener('pointerdown', end);
  main.focus({ preventScroll: true });
  // An enlarged page scrolls as a whole.
  document.documentElement.scrollTop = 0;
}
