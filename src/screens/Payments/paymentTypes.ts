import { TImage } from '@/components/images';
import { EPaymentPeriodsCodes } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { ECardType, EPaymentType } from '@/texts/enums/payments';

const NETWORKS: Partial<Record<string, ECardType>> = {
  2: ECardType.mir,
  4: ECardType.visa,
  5: ECardType.masterCard,
  6: ECardType.unionPay,
};

/** The network of a bank card, by the first digit of its number. */
export const getCardType = (cardNumber?: string | null) => NETWORKS[cardNumber?.[0] ?? ''];

const PAYMENT_TYPES: Record<ECardType, EPaymentType> = {
  card: EPaymentType.manual,
  anotherCard: EPaymentType.manual,
  visa: EPaymentType.auto,
  masterCard: EPaymentType.auto,
  mir: EPaymentType.auto,
  unionPay: EPaymentType.auto,
  sbp: EPaymentType.sbp,
  reRoll: EPaymentType.reRoll,
  native: EPaymentType.native,
};

/** What was kept on the phone is any text. The bound card has the row of its network. */
const CARD_TYPES: Partial<Record<string, ECardType>> = {
  manual: ECardType.card,
  sbp: ECardType.sbp,
  reRoll: ECardType.reRoll,
  native: ECardType.native,
} satisfies Record<Exclude<EPaymentType, EPaymentType.auto>, ECardType>;

const ICONS: Record<ECardType, TImage> = {
  card: TImage.ic_credit_card,
  anotherCard: TImage.ic_credit_card,
  masterCard: TImage.ic_credit_card_mc,
  mir: TImage.ic_credit_card,
  reRoll: TImage.ic_credit_card_reroll,
  sbp: TImage.ic_sbp,
  unionPay: TImage.ic_credit_card,
  visa: TImage.ic_credit_card_visa,
  native: TImage.ic_native_pay,
};

/** From the way of paying to the row that shows it, and back. */
export const PaymentTypeAdapter = {
  paymentTypeFromCardType: (type?: ECardType | null): EPaymentType =>
    (type && PAYMENT_TYPES[type]) ?? EPaymentType.sbp,
  cardTypeFromPaymentType: (type?: string | null, cardNumber?: string | null): ECardType | undefined =>
    type === EPaymentType.auto ? getCardType(cardNumber) : (CARD_TYPES[type ?? ''] ?? ECardType.sbp),
  iconFromCardType: (type?: ECardType | null): TImage => (type && ICONS[type]) ?? TImage.ic_credit_card,
};

/** The order in which they are offered. */
export const periods = [EPaymentPeriodsCodes.day, EPaymentPeriodsCodes.week, EPaymentPeriodsCodes.month].map(
  (code) => ({ code, name: texts.global.forPeriods[code] }),
);

type Period = EPaymentPeriodsCodes | null;

/** Such as "неделя", after "500 ₽/". */
export const getPeriod = (period?: Period) => period && texts.periods[period];

/** Such as "в неделю", after "5000 ₽". */
export const getPeriodCardDetails = (period?: Period) => period && texts.global.forPeriodsCardDetails[period];
