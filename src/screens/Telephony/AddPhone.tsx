import { useState } from 'react';
import type { ScreenProps } from '@/navigation/screenNavigation';
import texts from '@/texts/catalogue';
import { completeMobile, toOnlyDigits, typePhone } from '@/texts/format';
import { isRussianNumber } from '@/texts/format/russianNumber';
import { NewNumberPage } from './NewNumberPage';

const { memberNumbers } = texts.employees;
const LENGTH = 11;

/** Takes a further phone number of an employee. */
export function AddPhone({ route: { params } }: ScreenProps<'AddPhone'>) {
  const [digits, setDigits] = useState('');
  const [isValid, setIsValid] = useState(true);

  const change = (text: string) => {
    const typed = toOnlyDigits(typePhone(digits, text, LENGTH));
    setDigits(typed);
    // A wrong number stays marked while it is being mended.
    if (!typed) setIsValid(true);
    else if (typed.length === LENGTH) setIsValid(isRussianNumber(typed));
  };

  return (
    <NewNumberPage
      title={memberNumbers.newPhone}
      field={{
        title: memberNumbers.phone,
        placeholder: memberNumbers.phonePlaceholder,
        keyboardType: 'phone-pad',
        value: digits,
        onChangeText: change,
      }}
      isWrong={!isValid}
      note={memberNumbers.phoneNote}
      // The press of the button leaves the field, which then puts a missing 7.
      canSubmit={isValid && toOnlyDigits(completeMobile(digits)).length === LENGTH}
      onSubmit={() => params.createNumber(digits)}
    />
  );
}
