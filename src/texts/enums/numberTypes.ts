/** How easily a telephone number is remembered; a rarer one costs more. */
export enum ENumberType {
  general = 'general',
  silver = 'silver',
  gold = 'gold',
  platinum = 'platinum',
}
