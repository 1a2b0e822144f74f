/** The keys of the keypad that type no digit. */
export enum ESymbols {
  fingerprint = 'fingerprint',
  faceId = 'faceId',
  backspace = 'backspace',
}

export type KeypadSymbol = `${ESymbols}` | `${number}`;
