/** What comes with an exchange and is shown in many places, by the place of its answer. */
export type Shown =
  | 'account'
  /** The bound bank card with its automatic payment. */
  | 'autoPaymentCardInfo'
  /** The options with their prices. */
  | 'productInfo'
  | 'planInfo'
  | 'tariffInfo'
  | 'callRecTariff'
  | 'cloudStorageInfo'
  | 'members'
  | 'groups'
  /** The pages of the employees' tab. */
  | 'membersList'
  | 'groupsList'
  | 'aniNumbers'
  | 'fwdSchemas'
  /** The scheme that each number follows. */
  | 'incomingLines'
  | 'melodies'
  | 'blackWhiteListInfo';
