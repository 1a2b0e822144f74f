/*
 * Wraps the shared text input for one-time codes. The parent owns the code; the field strips each
 * change to its digits and cuts it to length before passing it on, so with a length of 4 a pasted
 * '12-345' arrives as '1234'. A new error text brings the focus back for a correction, while a
 * cleared one leaves it alone.
 */
import { useRef } from 'react';
import { EErrorStyleType, type InputRef, VeltoTextInput } from '@/components';
import { useChange } from '@/components/hooks';
import { TImage } from '@/components/images';
import texts from '@/texts/catalogue';
import { toOnlyDigits } from '@/texts/format';

interface CodeFieldProps {
  title?: string;
  code: string;
  /**
   * The most digits passed on; a shorter code isn't held back here.
   */
  length: number;
  errorText?: string;
  onChange: (code: string) => void;
  onSubmit: () => void;
}

/** The field for a code that the server has sent; the system can fill it in. */
export const CodeField = ({
  title = texts.global.authCode,
  code,
  length,
  errorText,
  onChange,
  onSubmit,
}: CodeFieldProps) => {
  const input = useRef<InputRef>(null);
  useChange(errorText, () => {
    if (errorText) input.current?.focus();
  });
  return (
    <VeltoTextInput
      ref={input}
      newStyle
      autoFocus
      title={title}
      leftIcon={TImage.ic_key}
      value={code}
      onChangeText={(text: string) => onChange(toOnlyDigits(text).slice(0, length))}
      onSubmitEditing={onSubmit}
      keyboardType="number-pad"
      autoComplete="one-time-code"
      returnKeyType="done"
      showError={Boolean(errorText)}
      errorText={errorText}
      errorStyleType={EErrorStyleType.login}
    />
  );
};
