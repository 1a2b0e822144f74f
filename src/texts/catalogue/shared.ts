/** A value joined into a text as it is: whoever passes it has formatted it. */
export type TextValue = string | number;

export const failureMessage = 'Не удалось выполнить действие, попробуйте позже.';

/** Texts by a number that the server sends: any number may be looked up, few have a text. */
export const byCode = <T>(texts: Readonly<Record<number, T>>): Readonly<Record<number, T | undefined>> =>
  texts;
