/** The whole number at the start of a typed text, as text: "007" is "7", "12.5" is "12", "abc" is "". */
export const readWholeNumber = (text: string) => {
  const [, sign = '', digits = ''] = text.match(/^\s*([+-]?)0*(\d+)/) ?? [];
  return sign === '-' && digits !== '0' ? `-${digits}` : digits;
};
