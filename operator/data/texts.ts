/** A number as people write it; SIP addresses and foreign numbers stay as they are. */
export const phoneText = (number: string) =>
  number.replace(/^7(\d{3})(\d{3})(\d{2})(\d{2})$/, '+7 $1 $2-$3-$4');

export const digitsOf = (text = '') => text.replace(/\D/g, '');

export const isSipAddress = (text: string) => text.includes('@');

const withoutBlanks = (text: string) => text.replace(/\s/g, '').toLowerCase();

/** The application takes the blanks out of what people search for. */
export const matches = (search: string | undefined, ...texts: (string | null | undefined)[]) =>
  texts.some((text) => withoutBlanks(text ?? '').includes(withoutBlanks(search ?? '')));
