/*
 * Answers a company's finance queries and its autopayment changes from the state that accountOf
 * finds for the context. Reports are built from date ranges, letters are only pushed onto the
 * account's list, and the card operations read or change the single card kept there. A card has to
 * be attached first, because the autopayment mutations refuse while it is null. Attaching,
 * detaching and the mutations pass through a wrapper that turns a declined company away before the
 * resolver runs; reports, letters and signing do not.
 */
import { dayText, parseDate, startOfDay, startOfMonth } from '../dates';
import { accountOf, type Context, type Resolvers } from './context';
import { askedRefusal, declined, refuse, refuseField, success } from './outcome';
import { report } from './reports';

interface FinanceArgs {
  start_date: string;
  end_date: string;
  period_group?: string;
}

const currency = 'RUB';

const wrongEmail = 3104;

/** Bills and receipts leave by e-mail. */
const sendLetter = (kind: string, fields: { email?: string }, context: Context) => {
  // A code asked for in a typed field wins over the address check, and no letter is queued then.
  const asked = askedRefusal(fields);
  if (asked) {
    return asked;
  }
  if (!fields.email?.includes('@')) {
    return refuseField('email', wrongEmail);
  }
  accountOf(context).letters.push({ kind, ...fields });
  return success;
};

interface CardArgs {
  limit?: number;
  interval?: string;
  redirect_uri?: string;
}

const leastLimit = 100;

/** Some companies are refused whatever they ask of their bank. */
const unlessDeclined = (resolvers: Resolvers): Resolvers =>
  Object.fromEntries(
    Object.entries(resolvers).map(([name, resolve]) => [
      name,
      (fields: unknown, context: Context) =>
        accountOf(context).isDeclined ? declined : resolve(fields as never, context),
    ]),
  );

export const financeQueries: Resolvers = {
  /** By months it gives whole ones, the last included. */
  ...report('expensesReport', ({ start_date, end_date, period_group }: FinanceArgs, context) => {
    const { finance } = accountOf(context);
    const isByMonth = period_group === 'MONTH';
    // The end date only decides whether another period begins, not where it stops. By months, 1
    // March to 10 May gives March, April and May, and the last sum runs up to 1 June.
    const next = (date: Date) => (isByMonth ? startOfMonth(date, 1) : startOfDay(date, 1));
    const last = parseDate(end_date);
    const rows: object[] = [];
    for (let from = parseDate(start_date); from <= last; from = next(from)) {
      const costs = finance.sum(from, next(from));
      // A period without costs leaves no row, so the periods in the answer may have gaps.
      if (costs) {
        rows.push({ ...costs, currency, period: dayText(from) });
      }
    }
    return rows;
  }),
  ...report('paymentsReport', ({ start_date, end_date }: FinanceArgs, context) =>
    accountOf(context)
      .finance.paymentsWithin(parseDate(start_date), startOfMonth(parseDate(end_date), 1))
      .map((payment) => ({ ...payment, currency })),
  ),
  receipt: (fields: { email?: string }, context: Context) => sendLetter('receipt', fields, context),
  invoice: (fields: { email?: string }, context: Context) => sendLetter('invoice', fields, context),
  autoPaymentCardInfo: (_: unknown, context: Context) => ({ ...success, cardInfo: accountOf(context).card }),
  // A missing limit counts as 0 and is refused, while exactly 100 passes. The time goes out in
  // whole seconds, hence the division by 1000.
  payMasterSign: ({ limit = 0 }: CardArgs, context: Context) =>
    limit < leastLimit
      ? refuse(3100, `Лимит не меньше ${leastLimit} руб.`)
      : {
          ...success,
          data: { sign: context.world.secret(), iat: Math.floor(context.world.now().getTime() / 1000) },
        },
  ...unlessDeclined({
    autoPaymentAttachCard: (
      { code, limit = 0, interval = 'day' }: CardArgs & { code: string },
      context: Context,
    ) => {
      // The code is taken before the account is touched, so a refused code leaves the former card
      // as it was.
      const cardNum = context.world.gateway.takeCard(code);
      if (!cardNum) {
        return refuse(5005, 'Код привязки не подходит или уже использован');
      }
      accountOf(context).attachCard(cardNum, limit, interval);
      return success;
    },
    autoPaymentDetachCard: (_: unknown, context: Context) => {
      accountOf(context).card = null;
      return success;
    },
  }),
};

const noCard = () => refuse(5005, 'Карта не привязана');

export const financeMutations = unlessDeclined({
  autoPaymentPay: (
    { critical_sum = 0, auto_pay = 0 }: { critical_sum?: number; auto_pay?: number },
    context: Context,
  ) => {
    // This is a reference to the account's card, so the writes below need no saving afterwards.
    const { card } = accountOf(context);
    if (!card) {
      return noCard();
    }
    card.critBal = critical_sum;
    card.autoPay = auto_pay;
    return success;
  },
  autoPaymentChangeStatus: ({ status }: { status: boolean }, context: Context) => {
    const { card } = accountOf(context);
    if (!card) {
      return noCard();
    }
    card.active = status;
    return success;
  },
  autoPaymentFastpay: ({ fastpay_amount }: { fastpay_amount: number }, context: Context) => {
    const account = accountOf(context);
    if (!account.card) {
      return noCard();
    }
    // The amount may use up the limit exactly: with limSum 1000 and limUsed 700, 300 passes and
    // 301 is refused. The check comes before both changes, so a refusal moves no money.
    if (account.card.limUsed + fastpay_amount > account.card.limSum) {
      return refuse(5005, `Превышен лимит списаний: ${account.card.limSum} руб.`);
    }
    account.card.limUsed += fastpay_amount;
    account.topUp(fastpay_amount);
    return success;
  },
});
