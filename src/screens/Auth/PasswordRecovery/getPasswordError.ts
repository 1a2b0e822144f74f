import texts from '@/texts/catalogue';

const { errors } = texts.passwordRecoveryNewPassword;
const MIN_LENGTH = 10;
/** Fields hold no more. */
export const MAX_LENGTH = 20;

/** What a new password lacks; nothing when it will do. */
export function getPasswordError(password: string, repetition: string): string | undefined {
  if (password !== repetition) return errors.passwordsNotEqual;
  if (password.length < MIN_LENGTH) return errors.passwordLengthMin;
  if (!/[0-9]/.test(password)) return errors.passwordMustContainNumbers;
  if (!/[A-Za-zА-яЁё]/.test(password)) return errors.passwordMustContainLetters;
  return undefined;
}
