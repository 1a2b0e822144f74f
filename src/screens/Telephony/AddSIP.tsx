/*
 * Collects a further SIP address in local state and hands it to the createNumber callback from the
 * route once sipNumberCheck accepts it. Typing counts as right for the moment; leaving the field
 * or submitting runs the real check.
 */
import { useState } from 'react';
import { ToastService } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import texts from '@/texts/catalogue';
import { sipNumberCheck } from '@/texts/format';
import { NewNumberPage } from './NewNumberPage';

const { memberNumbers } = texts.employees;

/** Takes a further SIP address of an employee. */
export function AddSIP({ route: { params } }: ScreenProps<'AddSIP'>) {
  const [address, setAddress] = useState('');
  const [isValid, setIsValid] = useState(false);

  const check = () => {
    const isRight = sipNumberCheck(address);
    setIsValid(isRight);
    return isRight;
  };

  return (
    <NewNumberPage
      title={memberNumbers.newSip}
      field={{
        title: memberNumbers.sipTitle,
        placeholder: memberNumbers.sipPlaceholder,
        autoCapitalize: 'none',
        autoCorrect: false,
        value: address,
        onChangeText: (text) => {
          setAddress(text.trim());
          // Takes back the verdict on the former text: the mark for a mistake goes and the button
          // works again while he types. That is no proof of a right address, so onSubmit calls
          // check once more.
          setIsValid(true);
        },
        onBlur: () => {
          if (address && !check()) ToastService.getInstance().showError(memberNumbers.wrongSip);
        },
      }}
      isWrong={!isValid && address !== ''}
      note={memberNumbers.sipNote}
      canSubmit={isValid}
      onSubmit={() => {
        if (check()) params.createNumber(address);
      }}
    />
  );
}
