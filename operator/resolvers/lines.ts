/*
 * Reads a product's lines, widgets and melodies, and keeps its black and white list. Changes go
 * straight to the product that productOf finds, so the next query sees them. Adding and updating a
 * listed number share one check and one way of building the entry, which keeps the two alike. The
 * list as a service is switched on and off separately from its contents and mode.
 */
import { createWidgets, regions } from '../data/lines';
import { connect } from '../data/services';
import { digitsOf, isSipAddress } from '../data/texts';
import type { ListNumber, ProductState } from '../model';
import { buy, type Context, type ForProduct, productOf, type Resolvers } from './context';
import { refusalIn, refuse, refuseField, success } from './outcome';

export const lineQueries: Resolvers = {
  aniNumbers: (args: ForProduct, context: Context) => productOf(context, args).lines,
  incomingLines: (args: ForProduct, context: Context) => productOf(context, args).lines,
  // Widgets are made from the profile and schemes on each query, so no stored copy has to be kept
  // in step.
  widgets: (args: ForProduct, context: Context) => {
    const { profile, schemes } = productOf(context, args);
    return createWidgets(profile, schemes);
  },
  regions: () => regions,
  melodies: (args: ForProduct, context: Context) => productOf(context, args).melodies,
  blackWhiteListInfo: (args: ForProduct, context: Context) => {
    // The mode is lifted out to stand beside the list, and the rest goes under black.
    const { active, ...black } = productOf(context, args).black;
    return { active, black };
  },
};

const notUnique = 3106;
const notValid = 3104;

interface ListNumberArgs extends ForProduct {
  number_id?: string;
  number_type?: string;
  comment?: string;
  number: string;
}

/** A mask such as 7495* is another entry than the number 7495. */
const keyOf = (number: string) =>
  isSipAddress(number) ? number.toLowerCase() : number.replace(/[^\d*#]/g, '').slice(-10);

/**
 * Gives the refusal, or undefined when the number may be saved. The order matters to the caller:
 * an asked code comes first, then a malformed number, then a duplicate.
 */
const checkNumber = ({ black }: ProductState, { number, number_id }: ListNumberArgs) => {
  const asked = refusalIn(number);
  if (asked) {
    return refuseField('number', asked);
  }
  // SIP addresses are spared the digit count, since they may have no digits at all. A plain number
  // such as 12 is refused.
  if (!isSipAddress(number) && digitsOf(number).length < 3) {
    return refuseField('number', notValid);
  }
  // Numbers are compared by their last ten characters, so +7 (495) 123-45-67 and 84951234567 both
  // become 4951234567 and count as one. The entry's own id is skipped, or saving it with just a
  // new comment would be refused.
  const isKnown = black.list_numbers.some(
    (known) => known.number_id !== number_id && keyOf(known.number) === keyOf(number),
  );
  return isKnown ? refuseField('number', notUnique) : undefined;
};

/**
 * Builds the entry whole, so an update that omits the comment or type resets it to the default
 * instead of keeping the old value. The number stays as typed; it is shortened only for
 * comparison.
 */
const savedNumber = (
  number_id: string,
  { number, number_type = 'tel', comment = '' }: ListNumberArgs,
): ListNumber => ({
  number_id,
  number_type,
  number,
  comment: comment.trim(),
});

export const lineMutations: Resolvers = {
  numberDescUpdate: (
    { abonent_id, description = '', ...args }: ForProduct & { abonent_id: string; description?: string },
    context: Context,
  ) => {
    const line = productOf(context, args).lines.find((known) => known.abonent_id === abonent_id);
    const asked = refusalIn(description);
    // An unknown line gives 3100 unless the description itself asks for another code.
    if (!line || asked) {
      return refuse(asked ?? 3100);
    }
    line.number_desc = description;
    return success;
  },
  enableBlackWhiteList: (args: ForProduct, context: Context) => {
    buy(context, args, 'BW_LIST');
    return success;
  },
  disableBlackWhiteList: (args: ForProduct, context: Context) => {
    // Only the service is switched off; the numbers and the mode stay for when it is enabled
    // again.
    connect(productOf(context, args).services, ['BW_LIST'], false);
    return success;
  },
  addNumberIntoBlackWhiteList: (args: ListNumberArgs, context: Context) => {
    const product = productOf(context, args);
    const refused = checkNumber(product, args);
    if (refused) {
      return refused;
    }
    product.nextId += 1;
    const number = savedNumber(String(product.nextId), args);
    product.black.list_numbers.push(number);
    return { ...success, number };
  },
  updateNumberIntoBlackWhiteList: (args: ListNumberArgs, context: Context) => {
    const product = productOf(context, args);
    const { list_numbers } = product.black;
    const index = list_numbers.findIndex(({ number_id }) => number_id === args.number_id);
    // The id is checked first, so an unknown entry answers 3100 whatever its number is.
    const refused = index < 0 ? refuse(3100) : checkNumber(product, args);
    if (refused) {
      return refused;
    }
    const number = savedNumber(args.number_id ?? '', args);
    // Replacing by index keeps the entry's place in the list.
    list_numbers[index] = number;
    return { ...success, number };
  },
  removeNumberFromBlackWhiteList: (args: ForProduct & { number_id: string }, context: Context) => {
    const { black } = productOf(context, args);
    // Removing an id that is not in the list also succeeds.
    black.list_numbers = black.list_numbers.filter(({ number_id }) => number_id !== args.number_id);
    return success;
  },
  changeBlackWhiteListMode: (
    {
      allow_unknown_number,
      list_type_to,
      ...args
    }: ForProduct & { allow_unknown_number?: boolean; list_type_to?: string },
    context: Context,
  ) => {
    const { black } = productOf(context, args);
    // Settings left out stay as they were. With ?? an explicit false for allow_unknown_number is
    // still stored, which || would lose.
    black.active = list_type_to ?? black.active;
    black.allow_unknown_number = allow_unknown_number ?? black.allow_unknown_number;
    return success;
  },
};
