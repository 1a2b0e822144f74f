/** The picture beside a call. */
export enum TCallIconType {
  green_up = 'green_up',
  red_up = 'red_up',
  green_down = 'green_down',
  red_down = 'red_down',
  conf = 'conf',
  green_group = 'green_group',
  red_group = 'red_group',
}

/**
 * Key and value are the same word, so `CallContextType['INCOMING']` finds a member by its string.
 * Renaming one side alone would break such a lookup.
 */
export enum CallContextType {
  INTERNAL = 'INTERNAL',
  INCOMING = 'INCOMING',
  OUTGOING = 'OUTGOING',
}

/** How a call began. */
export enum CallContextInitType {
  CALL = 'CALL',
  SIP = 'SIP',
  SIPDIRECT = 'SIPDIRECT',
  CALLCENTER = 'CALLCENTER',
  WEBCALLBACK = 'WEBCALLBACK',
  CALLMEBUTTON = 'CALLMEBUTTON',
  FIRSTGROUPCALLBACK = 'FIRSTGROUPCALLBACK',
}
