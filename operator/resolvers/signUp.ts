/*
 * Leads an applicant to an active account and adds phone numbers to a product. A company gets its
 * leadId at once, an individual in a second step with a code. The leadId is then exchanged for a
 * customer with session tokens, and accepting all the agreements makes the account active. Between
 * these steps the applicants are held in world.leads. The search for free numbers and their
 * purchase both compare with the lines that the product already has.
 */
import { smsCode } from '../accounts';
import { regions } from '../data/lines';
import { digitsOf, phoneText } from '../data/texts';
import { dayText } from '../dates';
import type { Line } from '../model';
import {
  accountOf,
  type Context,
  type ForProduct,
  type Paging,
  productOf,
  type Resolvers,
  type WithFiles,
} from './context';
import { askedRefusal, refuse, refuseField, success } from './outcome';

const wrongPhone = 3259;
const wrongCode = 3247;
const waitAfterWrongCode = 60;

interface Applicant {
  name?: string;
  company?: string;
  phone?: string;
  email?: string;
}

/**
 * General refusals win over the check of the phone. That one wants eleven digits starting with 7
 * or 8, so 89161234567 passes and 9161234567 does not.
 */
const checkApplicant = (applicant: Applicant) => {
  const isRussian = /^[78]\d{10}$/.test(digitsOf(applicant.phone));
  return askedRefusal(applicant) ?? (isRussian ? undefined : refuseField('phone', wrongPhone));
};

/**
 * The name of a tariff is also its number of minutes: "300" is shown as the name and begins the
 * first text.
 */
const offer = (planId: string, planName: string, planFee: number, tariffName: string, tariffFee: number) => ({
  planInfo: { planId, planName, planFee, planText: 'До 3 сотрудников, голосовое меню и запись разговоров' },
  tariffInfo: {
    tariffName,
    tariffFee,
    tariffText1: `${tariffName} минут исходящих звонков по России`,
    tariffText2: 'Сверх пакета 1,8 руб./мин.',
  },
});

const offers = [
  offer('400000024', 'Базовая', 490, '300', 390),
  offer('400000025', 'Расширенная', 990, '1000', 990),
  offer('400000026', 'Максимальная', 1990, '3000', 2490),
];

/**
 * The rating is used for filtering and also goes into the serial and the digits of a number, so
 * each must be different.
 */
const ratings = [
  { rating: 10, name: 'Обычный', cost: 500 },
  { rating: 100, name: 'Серебряный', cost: 5900 },
  { rating: 200, name: 'Золотой', cost: 15_990 },
  { rating: 300, name: 'Платиновый', cost: 75_990 },
];

/** Free numbers by prefix: seven that can be shown, one, none. A region without an entry has three. */
const amounts: Record<string, number> = { '495': 8, '812': 1, '8800': 0 };

interface NumberSearch extends ForProduct, Paging {
  didPrefix?: string;
  didPostfix?: string;
  beautyRating?: number;
}

/**
 * Without a rating, or with 0, all four kinds are offered: prefix 495 gives 4 × 8 = 32 numbers
 * before the postfix is applied. The ?? keeps the 0 of prefix 8800, which || would turn into
 * three.
 */
const freeNumbers = ({ didPrefix = '495', didPostfix = '', beautyRating }: NumberSearch) =>
  ratings
    .filter(({ rating }) => !beautyRating || rating === beautyRating)
    .flatMap(({ rating, name, cost }) =>
      Array.from({ length: amounts[didPrefix] ?? 3 }, (_, index) => {
        // Cut so that 7, the prefix and the rest make eleven digits. Prefix 495 with rating 10 and
        // index 1 gives 2010111 and the number 74952010111; a prefix of four digits leaves six for
        // the rest.
        const rest = String(2_000_000 + rating * 1000 + index * 111).slice(0, 10 - didPrefix.length);
        return {
          didSerial: rating * 100 + index,
          didNumber: `7${didPrefix}${rest}`,
          didPrefix,
          // One number comes without its written form.
          numFormated:
            index === 5 ? '' : `7(${didPrefix})${rest.slice(0, 3)}-${rest.slice(3, 5)}-${rest.slice(5)}`,
          beautyRating: rating,
          beautyRatingString: name,
          installCost: cost,
          abonCost: 200,
          didStat: 1,
          abonentId: null,
          provRegionId: Number(didPrefix),
          abonPeriod: 1,
          providedId: 7,
          numCategory: 1,
        };
      }),
    )
    .filter(({ didNumber }) => didNumber.endsWith(didPostfix));

/**
 * Compares the numbers as text, so both must be written in the same form, digits with the leading
 * 7.
 */
const hasNumber = (lines: readonly Line[], wanted: string) => lines.some(({ number }) => number === wanted);

const agreements = [
  { agreementId: '1', agreementNumber: 'ВА-10234', providerCode: 'TERRA_LINIYA' },
  { agreementId: '2', agreementNumber: 'УС-55871', providerCode: 'SVYAZ' },
  { agreementId: '3', agreementNumber: 'МГ-00412', providerCode: null },
];

interface Passport extends WithFiles {
  psptSeries: string;
}

/** Series of passports that are refused with the code they spell. */
const refusedSeries = ['3254', '3255', '4000'];

export const signUpQueries: Resolvers = {
  // A lead is opened only when the check finds nothing to refuse.
  registrationLegalEntity: (applicant: Applicant, { world }: Context) =>
    checkApplicant(applicant) ?? { ...success, leadId: world.leads.open(applicant.name ?? '') },
  registrationIndividualStep1: (applicant: Applicant, { world }: Context) => {
    const refused = checkApplicant(applicant);
    if (refused) {
      return { ...refused, delay: null };
    }
    // The phone is reduced to digits here and in the second step, so that both find the same
    // applicant however it was typed.
    const phone = digitsOf(applicant.phone);
    world.leads.expect(phone, applicant.name ?? '');
    // A phone that ends in 30 gets a delay of 30, any other gets null.
    return { ...success, delay: phone.endsWith('30') ? 30 : null };
  },
  registrationIndividualStep2: ({ phone, code }: { phone?: string; code?: string }, { world }: Context) => {
    // The lead is confirmed only after the code fits, so a wrong code does not touch it. When
    // confirming gives no id, the answer is the same as for a wrong code.
    const leadId = code === smsCode ? world.leads.confirm(digitsOf(phone)) : undefined;
    return leadId
      ? { ...success, leadId }
      : { ...refuseField('code', wrongCode), leadId: '', delay: code === '0000' ? waitAfterWrongCode : null };
  },
  getListAvailablePlans: () => ({ ...success, listPlans: offers }),
  registrationCreateCustomer: ({ leadId = '' }: { leadId?: string; planId?: string }, { world }: Context) => {
    const customer = world.leads.toCustomer(leadId);
    if (!customer) {
      // The tokens are sent empty on refusal, so the answer has the same fields for them in both
      // cases.
      return { ...refuse(3100, 'Заявка не найдена'), authToken: '', refreshToken: '' };
    }
    const { session, accountId, productId } = customer;
    return {
      ...success,
      authToken: session.authToken,
      refreshToken: session.refreshToken,
      billingClient: { accountId, productId, customerId: accountId },
    };
  },
  getDidNumbersFree: (args: NumberSearch, context: Context) => {
    const { offset = 0, limit = 100 } = args;
    const { lines } = productOf(context, args);
    // Numbers that the product has are dropped before the page is cut, so they leave no gaps in
    // it.
    const free = freeNumbers(args).filter(({ didNumber }) => !hasNumber(lines, didNumber));
    return { ...success, didNumbers: free.slice(offset, offset + limit) };
  },
  // Prefix 800 goes out as 8800, the form under which amounts knows it.
  getRegionDictionary: () => ({
    ...success,
    dictionary: regions.map(({ region_name, prefix }) => ({
      region_name: prefix === '800' ? 'Россия' : region_name,
      did_prefix: prefix === '800' ? '8800' : prefix,
    })),
  }),
  // The ids and the type are split off, so only the address itself is checked and stored.
  registrationUpdateAddressData: (
    {
      addressType,
      addressId,
      customerId: _,
      ...address
    }: { addressType: string; addressId?: string; customerId: string },
    context: Context,
  ) => {
    // An empty id counts as missing and is replaced by a new one. The id is sent back even when
    // the address is refused.
    const id = addressId || context.world.secret();
    const asked = askedRefusal(address);
    if (!asked) {
      // Addresses are kept by type, so a later one of the same type takes the place of the
      // earlier.
      accountOf(context).addresses.set(addressType, address);
    }
    return { ...(asked ?? success), addressId: id };
  },
  registrationUpdatePassportData: ({ psptSeries, files = [] }: Passport) => {
    if (refusedSeries.includes(psptSeries)) {
      // The series itself becomes the code: "4000" is refused with 4000.
      return refuse(Number(psptSeries));
    }
    // Exactly two files are wanted: one is refused, and so are three.
    return files.length === 2 ? success : refuse(3101, 'Нужны две фотографии');
  },
  registrationGetAgreements: ({ customerId }: { customerId: string }, { world, origin }: Context) => ({
    ...success,
    agreementsData: agreements.map((agreement) => ({
      ...agreement,
      agreementBeginDate: dayText(world.now()),
      statusId: '1',
      customerId,
      useOffer: 0,
      acceptanceIp: '127.0.0.1',
      provPersonName: 'Иванов И. И.',
      agreementNeedAccept: true,
      agreementUrl: `${origin}/site/agreements/${agreement.agreementId}`,
    })),
  }),
  registrationSetAgreements: ({ agreementIds }: { agreementIds: string[] }, context: Context) => {
    // Each of the agreements must be among the ids. Further ids do no harm, and the account
    // becomes active only after this check.
    if (agreements.some(({ agreementId }) => !agreementIds.includes(agreementId))) {
      return refuse(3100, 'Приняты не все договоры');
    }
    accountOf(context).status = 'ACTIVE';
    return success;
  },
};

export const signUpMutations: Resolvers = {
  addDidNumbers: (
    { didNumbers, ...args }: ForProduct & { didNumbers: { didNumber: string }[] },
    context: Context,
  ) => {
    const product = productOf(context, args);
    // Who asks again because the answer got lost has the number already.
    for (const { didNumber } of didNumbers.filter((chosen) => !hasNumber(product.lines, chosen.didNumber))) {
      // The first region whose prefix follows the 7 is taken, and a number that fits none goes to
      // the last region.
      const region = regions.find(({ prefix }) => didNumber.startsWith(`7${prefix}`)) ?? regions.at(-1);
      // Two ids are used up for each line: a counter at 10 goes to 12 and gives abonent "12" and
      // profile "11". So each bought line has a profile of its own and can get its scheme
      // separately.
      product.nextId += 2;
      product.lines.push({
        number: didNumber,
        abonent_id: String(product.nextId),
        profile_id: String(product.nextId - 1),
        region_id: region?.region_id ?? '6',
        region_name: region?.region_name ?? '',
        number_desc: '',
        number_title: phoneText(didNumber),
        number_type: 'DID',
        active_fwd_schema_id: null,
      });
    }
    // All requested numbers are confirmed, those already there included, so a repeated request
    // gets the same answer.
    return { ...success, didNumbers: didNumbers.map(({ didNumber }) => ({ didNumber, code: 1000 })) };
  },
};
