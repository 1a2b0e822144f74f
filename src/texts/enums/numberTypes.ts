/** How easily a telephone number is remembered; a rarer one costs more. */
export enum ENumberType {
  general = 'general',
  silver = 'silver',
  gold = 'gold',
  platinum = 'platinum',
}

/** What an outgoing line is: a telephone number, an address of another operator, or neither yet. */
export enum EOutgoingNumbersType {
  DID = 'DID',
  SIP = 'SIP',
  STUB = 'STUB',
}
