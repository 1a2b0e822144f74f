import type { PayMasterSign } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { settings } from '@/texts/catalogue/settings';
import type { GatewayPaymentType } from '@/texts/enums/payments';
import type { CardLimit } from './CardLimitForm';
import { periods } from './paymentTypes';

const { cabinetUrl, payMasterUrl, paymentSuccessUrl, paymentFailureUrl } = settings;

export const toForm = (fields: Record<string, string>) =>
  Object.entries(fields)
    .map((field) => field.map(encodeURIComponent).join('='))
    .join('&');

const MOSCOW_OFFSET_MS = 3 * 60 * 60 * 1000;

/** The moment in Moscow, down to the millisecond: the gateway takes no payment of the same number twice. */
const getTransactionId = () => new Date(Date.now() + MOSCOW_OFFSET_MS).toISOString().replace(/\D/g, '');

interface Payment {
  merchantId: string;
  /** The number of the personal account. */
  control: string;
  amount: string;
  paymentType: GatewayPaymentType;
}

/** The gateway's own names. */
const METHODS: Record<GatewayPaymentType, string> = { manual: 'BankCard', sbp: 'SBP' };

export const paymentPage = `${payMasterUrl}/payment/init`;

/** What the gateway's page is opened with. */
export const getPaymentForm = ({ merchantId, control, amount, paymentType }: Payment) =>
  toForm({
    LMI_MERCHANT_ID: merchantId,
    LMI_CURRENCY: 'RUB',
    LMI_PAYMENT_NO: control,
    LMI_PAYMENT_METHOD: METHODS[paymentType],
    LMI_PAYMENT_DESC: texts.payMaster.purpose(control),
    LMI_SUCCESS_URL: paymentSuccessUrl,
    LMI_FAILURE_URL: paymentFailureUrl,
    TXN_ID: getTransactionId(),
    LMI_PAYMENT_AMOUNT: amount,
  });

/** Those that tell how the payment goes. */
export const paymentPages = [payMasterUrl, paymentSuccessUrl, paymentFailureUrl] as const;

const siteOf = (address: string) => address.match(/^https?:\/\/[^/?#]+/i)?.[0].toLowerCase();

/** Whether an address can tell it. On the way through a bank any word may stand in one. */
export const isPaymentPage = (address: string) =>
  paymentPages.some((page) => siteOf(page) === siteOf(address));

interface CardBinding extends CardLimit {
  merchantId: string;
  payMasterAddCardSign: PayMasterSign;
}

/** Binds a card with the limit that was signed. */
export function getCardPage(card: CardBinding): string {
  const { chargeLimit, selectedPeriod, merchantId, payMasterAddCardSign } = card;
  const limits = periods.map(({ code }) => (code === selectedPeriod ? chargeLimit : 0));
  const sign = toForm({
    sign: String(payMasterAddCardSign.sign ?? ''),
    iat: String(payMasterAddCardSign.iat ?? ''),
  });
  return [
    `${payMasterUrl}/direct/security/auth?response_type=code`,
    toForm({ client_id: merchantId, redirect_uri: cabinetUrl, scope: 'BankCard' }),
    // The gateway reads the semicolons only as they are.
    `${encodeURIComponent('limits[RUB]')}=${limits.join(';')}`,
    'type=rest',
    sign,
  ].join('&');
}

export const cardPages = [payMasterUrl, cabinetUrl] as const;

/** A bank's application is named within the link that Android would open it by. */
export function transformLink(address: string): string {
  const scheme = address.match(/scheme=([^;]+)/)?.[1];
  if (!scheme) return address;
  const [place] = address.split('#');
  return `${place.replace('intent', () => scheme)}#${address.split(';')[1] ?? ''}`;
}

const LOADED = /^(bank|intent:\/\/|https?:\/\/|about:)/;

/** The link to another application, or nothing for an address that belongs to the gateway's own way. */
export function toPaymentLink(address: string): string | undefined {
  if (!LOADED.test(address)) return address;
  // Pages of a bank have its name in their addresses, too.
  return address.includes('https') || !address.includes('bank') ? undefined : transformLink(address);
}
