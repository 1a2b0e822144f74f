/*
 * Sets a PIN code by having the same code typed twice on one keypad page. useCodeEntry hands over
 * each full code; the first is held in component state, and the second is compared with it and
 * goes to BiometricService when they match. onSaved runs only through accept, once the save has
 * succeeded.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { BiometricService } from '@/services/BiometricService';
import { isTwoFactorOn } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { CodePage } from './CodePage';
import { type CodeAnswers, useCodeEntry } from './useCodeEntry';

interface NewCodeProps {
  title: string;
  hidesBackButton?: boolean;
  /** Goes on without a code; not every place allows that. */
  onSkip?: () => void;
  onSaved: () => void;
}

/** Asks for a new PIN code twice and keeps it. */
export function NewCode({ title, hidesBackButton, onSkip, onSaved }: NewCodeProps) {
  const { create, verify, error } = texts.extensionAuth;
  const isCodeNeeded = useSelector(isTwoFactorOn);
  const [firstCode, setFirstCode] = useState('');

  const save = async (code: string, { accept, refuse }: CodeAnswers) => {
    const isSaved = await BiometricService.setAuthCode(code);
    await AnalyticsService.reportEvent(TEvent.Login_Short_Code, { success: isSaved });
    if (isSaved) {
      accept(onSaved);
      return;
    }
    // A failed save starts over with the first code. After a mismatch firstCode stays, so only the
    // repetition has to be typed again.
    setFirstCode('');
    refuse(error.notSaved);
  };

  // The callback may name entry because it runs from an effect, after this assignment is done. An
  // empty firstCode marks the first round.
  const entry = useCodeEntry((code, answers) => {
    if (!firstCode) {
      setFirstCode(code);
      entry.clear();
    } else if (code === firstCode) save(code, answers);
    else answers.refuse(error.notEqual);
  });

  // Both are reset together: digits left in the entry would count toward the new first code.
  const startAgain = () => {
    setFirstCode('');
    entry.clear();
  };
  const skip = async () => {
    // A sign-in that was lost may have left its lock behind.
    await BiometricService.clearBiometricData();
    onSkip?.();
  };
  const skipLink = onSkip && !isCodeNeeded ? { text: create.skip, onPress: skip } : undefined;

  return (
    <CodePage
      title={title}
      hidesBackButton={hidesBackButton}
      instruction={firstCode ? verify.title : create.title}
      description={create.description}
      entry={entry}
      link={firstCode ? { text: create.retry, onPress: startAgain } : skipLink}
    />
  );
}
