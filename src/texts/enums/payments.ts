/** How an account is topped up. */
export enum EPaymentType {
  /** Any bank card, entered on the gateway's page. */
  manual = 'manual',
  /** The bound card. */
  auto = 'auto',
  /** The phone's own wallet. */
  native = 'native',
  /** The system of fast payments. */
  sbp = 'sbp',
  /** No payment: leads to automatic payments. */
  reRoll = 'reRoll',
}

/** The ways whose payment happens on the gateway's page. */
export type GatewayPaymentType = EPaymentType.manual | EPaymentType.sbp;

export enum AutoPaymentSuccessType {
  /** Switched on. */
  onSuccess = 'onSuccess',
  /** Its values changed. */
  editSuccess = 'editSuccess',
}

/** A row that offers a way to pay: it gives the picture and the title. */
export enum ECardType {
  card = 'card',
  /** Another one than the bound card. */
  anotherCard = 'anotherCard',
  reRoll = 'reRoll',
  visa = 'visa',
  masterCard = 'masterCard',
  mir = 'mir',
  unionPay = 'unionPay',
  sbp = 'sbp',
  native = 'native',
}
