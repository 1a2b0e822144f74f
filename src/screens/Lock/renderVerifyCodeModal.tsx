/*
 * Lays the PIN code page over the application while getIsVerifyOpen holds in the store. Mounting
 * Lock silences the player, locks dialog answers, holds the focus and takes over the back button;
 * unmounting undoes all of it. An accepted code dispatches switchVerifyCode(false), and Lock goes
 * once the selector turns false.
 */
import { memo, useLayoutEffect, useRef } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { holdFocus } from '@/platform/dialogs/dialogFocus';
import { lockAnswers } from '@/platform/dialogs/lockedAnswers';
import { coverPageName } from '@/platform/drawing/pageName';
import { addBackButtonHandler } from '@/platform/presses/backButton';
import { TrackPlayer } from '@/services/player/TrackPlayer';
import { authAC } from '@/store/actionCreatorIndex';
import { getIsVerifyOpen } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { VerifyCode } from './VerifyCode';

/** Covers the whole application until its user has shown who he is. */
export const renderVerifyCodeModal = memo(function VerifyCodeModal() {
  // Lock is a component of its own so that its layout effect runs at each opening and the cleanup
  // at each closing, while this wrapper stays mounted.
  return useSelector(getIsVerifyOpen) ? <Lock /> : null;
});

function Lock() {
  const dispatch = useDispatch();
  const frame = useRef<View>(null);

  // Before the keypad takes the focus, so that it returns to where it was.
  useLayoutEffect(() => {
    if (!frame.current) return;
    Keyboard.dismiss();
    const endSilence = TrackPlayer.silence();
    const unlockAnswers = lockAnswers();
    const releaseFocus = holdFocus(frame.current, () => undefined);
    // True is React Native's answer for a back press that has been dealt with.
    const removeHandler = addBackButtonHandler(() => true);
    const uncoverName = coverPageName(texts.extensionAuth.auth.title);
    // Undone in reverse order, so each hold ends while those taken before it still stand.
    return () => {
      uncoverName();
      removeHandler();
      releaseFocus();
      unlockAnswers();
      endSilence();
    };
  }, []);

  return (
    <View
      ref={frame}
      role="dialog"
      aria-modal
      aria-label={texts.extensionAuth.auth.title}
      tabIndex={-1}
      style={StyleSheet.absoluteFill}
    >
      <VerifyCode
        title={texts.login.title}
        hidesBackButton
        instruction={texts.extensionAuth.auth.title}
        onAccepted={() => dispatch(authAC.switchVerifyCode(false))}
      />
    </View>
  );
}

export { renderVerifyCodeModal as VerifyCodeModal };
