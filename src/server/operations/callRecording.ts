/*
 * Builds the queries, mutations and options for call recording: its tariff, modes, settings and
 * rules for a product. Reading and changing often use the same server field name, once in a query
 * and once in a mutation, so the result keys and data mappers keep the data that was read apart
 * from the outcome of a change. For the settings and the overall modes, the outcome is laid over
 * the stored data instead. Rules share one set of arguments between creation and update.
 */
import type {
  CallRecModeAllChange,
  CallRecSettingsChange,
  CallRecTariffChange,
} from '@/store/account/actions';
import type { ProductLoad } from '@/store/base/payloads';
import type { Loader } from '../loaders';
import type { QueryOptions } from '../requestOptions';
import { boolean, contract, list, record, required, text } from './contract';
import { block, field, listOf, mutation, num, orNull, query, str, type ValueRecord, word } from './document';
import type { CallRecRule, ECallRecordModeType, ICallRecTariffMode } from './models';
import { OUTCOME } from './selections';

/**
 * The mutation below uses the same field name; the query or mutation wrapper and the mode argument
 * tell reading from changing.
 */
export const getCallRecTariffQuery = (productId: string) =>
  query(field('callRecTariff', { product_id: num(productId) }, 'mode price_minute price_month active'));

export const getCallRecTariffQueryOption = ({ productId, loader }: ProductLoad): QueryOptions => ({
  query: getCallRecTariffQuery(productId),
  resultKey: 'callRecTariff',
  loader,
  // The tariffs read go under callRecTariff, the key that a later change of tariff leaves alone.
  dataMapper: (_state, { callRecTariff }) => ({ callRecTariff }),
});

export const setCallRecTariffQuery = (productId: string, mode: ICallRecTariffMode) =>
  mutation(field('callRecTariff', { product_id: num(productId), mode: word(mode) }, OUTCOME));

/** The outcome has a key of its own: the tariff's key holds the tariffs as last read. */
export const setCallRecTariffQueryOption = ({
  productId,
  mode,
  loader,
}: CallRecTariffChange): QueryOptions => ({
  query: setCallRecTariffQuery(productId, mode),
  resultKey: 'callRecTariff',
  loader,
  dataMapper: (_state, { callRecTariff }) => ({ callRecTariffStatus: callRecTariff }),
});

export const getCallRecModeQuery = (productId: string) =>
  query(field('callRecMode', { product_id: num(productId) }, 'mode active available'));

/**
 * The resultKey differs from the field name callRecMode, which the options for setting the mode
 * use as theirs. Keeping them distinct separates the modes read from the outcome of a change.
 */
export const getCallRecModeQueryOption = ({ productId, loader }: ProductLoad): QueryOptions => ({
  query: getCallRecModeQuery(productId),
  resultKey: 'getCallRecMode',
  loader,
});

export const setCallRecModeQuery = (productId: string, mode: ECallRecordModeType) =>
  mutation(field('callRecMode', { product_id: num(productId), mode: word(mode) }, OUTCOME));

/** The stored modes change with the next query. */
export const setCallRecModeQueryOption = ({
  productId,
  mode,
  loader,
}: ProductLoad & { mode: ECallRecordModeType }): QueryOptions => ({
  query: setCallRecModeQuery(productId, mode),
  resultKey: 'callRecMode',
  loader,
  // An empty object means that the outcome contributes no keys, so the answer to the mutation
  // cannot take the place of the modes.
  dataMapper: () => ({}),
});

export const getCallRecModeAllQuery = (productId: string) =>
  query(
    field(
      'callRecModeAll',
      { product_id: num(productId) },
      'incoming outgoing internal exclude_members { id }',
    ),
  );

export const getCallRecModeAllQueryOption = ({ productId, loader }: ProductLoad): QueryOptions => ({
  query: getCallRecModeAllQuery(productId),
  resultKey: 'getCallRecModeAll',
  loader,
});

/**
 * The three directions are sent together with the exclusions, so the caller must pass the complete
 * mode and not just the changed part. Of each excluded member only the id is sent; an empty list
 * excludes nobody.
 */
export const setCallRecModeAllQuery = (productId: string, mode: CallRecModeAllChange) =>
  mutation(
    field(
      'callRecModeAll',
      {
        product_id: num(productId),
        incoming: mode.incoming,
        outgoing: mode.outgoing,
        internal: mode.internal,
        exclude_members: listOf(
          num,
          mode.exclude_members.map(({ id }) => id),
        ),
      },
      OUTCOME,
    ),
  );

export const setCallRecModeAllQueryOption = ({
  productId,
  mode,
  loader,
}: ProductLoad & { mode: CallRecModeAllChange }): QueryOptions => ({
  query: setCallRecModeAllQuery(productId, mode),
  resultKey: 'setCallRecModeAll',
  loader,
  // The answer arrives under the same field name as the stored modes. Spreading the stored object
  // first keeps the fields that the answer does not carry; where both have a field, the answer
  // wins. If nothing is stored yet, the spread adds nothing.
  dataMapper: ({ graphAPI }, { callRecModeAll }) => ({
    callRecModeAll: { ...graphAPI.data.callRecModeAll, ...callRecModeAll },
  }),
});

/**
 * The settings come wrapped in data beside a status and an error code. The availability part
 * repeats three of the setting names, so the two levels must not be confused.
 */
export const getCallRecSettingsQuery = (productId: string) =>
  query(
    field(
      'callRecSettings',
      { product_id: num(productId) },
      `status errorCode data {
        rec_quality rec_dest rec_mail call_rec_file_format call_rec_member_format
        rec_on_demand delete_noize rec_multichannel
        availability { rec_dest delete_noize rec_multichannel }
      }`,
    ),
  );

/**
 * The validation model mirrors the selection above, so a field added to one belongs in the other
 * as well. The status, the error code and rec_mail are not marked as required, unlike the other
 * settings; in availability, rec_dest is a list, while the setting of that name is a single text.
 */
export const getCallRecSettingsQueryOption = ({ productId, loader }: ProductLoad): QueryOptions => ({
  query: getCallRecSettingsQuery(productId),
  resultKey: 'callRecSettings',
  loader,
  validationModel: contract({
    status: text,
    errorCode: text,
    data: record({
      rec_quality: required(text),
      rec_dest: required(text),
      rec_mail: text,
      call_rec_file_format: required(text),
      call_rec_member_format: required(text),
      rec_on_demand: required(boolean),
      delete_noize: required(boolean),
      rec_multichannel: required(boolean),
      availability: record({
        rec_dest: list(required(text)),
        delete_noize: required(boolean),
        rec_multichannel: required(boolean),
      }),
    }),
  }),
  dataMapper: (_state, { callRecSettings }) => ({ callRecSettings }),
});

/**
 * All settings are sent with each change, and a missing rec_mail goes as empty text. Quality,
 * destination and member format pass through word, but the file format is sent as given, so the
 * two kinds must not be swapped.
 */
export const setCallRecSettingsQuery = (productId: string, settings: CallRecSettingsChange) =>
  mutation(
    field(
      'callRecSettings',
      {
        product_id: num(productId),
        rec_quality: word(settings.rec_quality),
        rec_dest: word(settings.rec_dest),
        rec_mail: settings.rec_mail ?? '',
        call_rec_file_format: settings.call_rec_file_format,
        call_rec_member_format: word(settings.call_rec_member_format),
        rec_on_demand: settings.rec_on_demand,
        delete_noize: settings.delete_noize,
        rec_multichannel: settings.rec_multichannel,
      },
      OUTCOME,
    ),
  );

export const setCallRecSettingsQueryOption = ({
  productId,
  settings,
  loader,
}: ProductLoad & { settings: CallRecSettingsChange }): QueryOptions => ({
  query: setCallRecSettingsQuery(productId, settings),
  resultKey: 'setCallRecSettings',
  loader,
  // Lays the outcome over the settings as stored, as for the overall modes. Returning the outcome
  // alone would lose the settings data read earlier. The new settings are not written here, since
  // the mapper sees just the stored state and the answer.
  dataMapper: ({ graphAPI }, { callRecSettings }) => ({
    callRecSettings: { ...graphAPI.data.callRecSettings, ...callRecSettings },
  }),
});

/**
 * Asks for every field that ruleArguments sends back except the product id, and for the rule's own
 * id, which update and deletion need.
 */
export const getCallRecRulesQuery = (productId: string) =>
  query(
    field(
      'callRecRules',
      { product_id: num(productId) },
      `id active group_id group_recording_type member_id member_number_id number number_type email desc
      incoming outgoing internal`,
    ),
  );

export const getCallRecRulesQueryOption = ({ productId, loader }: ProductLoad): QueryOptions => ({
  query: getCallRecRulesQuery(productId),
  resultKey: 'getCallRecRules',
  loader,
});

/**
 * Shared by creation and update, so a new rule field needs adding once. Ids, numbers and types
 * that a rule may lack go through orNull, which keeps the argument in place with a null, whereas
 * email and desc fall back to empty text. The description goes through block, as the comments of
 * the black list do.
 */
const ruleArguments = (productId: string, rule: CallRecRule): ValueRecord => ({
  product_id: num(productId),
  active: rule.active,
  group_id: orNull(num, rule.group_id),
  group_recording_type: orNull(word, rule.group_recording_type),
  member_id: orNull(num, rule.member_id),
  member_number_id: orNull(num, rule.member_number_id),
  number: orNull(str, rule.number),
  number_type: orNull(word, rule.number_type),
  email: rule.email ?? '',
  desc: block(rule.desc ?? ''),
  incoming: rule.incoming,
  outgoing: rule.outgoing,
  internal: rule.internal,
});

/**
 * The id of the rule passed in is not sent, because ruleArguments leaves it out.
 */
export const callRecRuleCreateQuery = (productId: string, rule: CallRecRule) =>
  mutation(field('callRecRuleCreate', ruleArguments(productId, rule), OUTCOME));

export const callRecRuleCreateQueryOption = (
  productId: string,
  rule: CallRecRule,
  loader: Loader,
): QueryOptions => ({
  query: callRecRuleCreateQuery(productId, rule),
  resultKey: 'callRecRuleCreate',
  loader,
});

/**
 * Adds rule_id to the shared arguments to say which rule to change. The rule must therefore carry
 * the id it was read with, and all its fields are sent, not just those that changed.
 */
export const callRecRuleUpdateQuery = (productId: string, rule: CallRecRule) =>
  mutation(field('callRecRuleUpdate', { rule_id: num(rule.id), ...ruleArguments(productId, rule) }, OUTCOME));

export const callRecRuleUpdateQueryOption = (
  productId: string,
  rule: CallRecRule,
  loader: Loader,
): QueryOptions => ({
  query: callRecRuleUpdateQuery(productId, rule),
  resultKey: 'callRecRuleUpdate',
  loader,
});

/**
 * The rule's id is enough together with the product; no other part of the rule is sent.
 */
export const callRecRuleDeleteQuery = (productId: string, ruleId: number) =>
  mutation(field('callRecRuleDelete', { product_id: num(productId), rule_id: num(ruleId) }, OUTCOME));

/**
 * Like the options for creating and updating a rule, these have no dataMapper, and the resultKey
 * is the mutation's own name, apart from getCallRecRules, which belongs to the rules that were
 * read.
 */
export const callRecRuleDeleteQueryOption = (
  productId: string,
  ruleId: number,
  loader: Loader,
): QueryOptions => ({
  query: callRecRuleDeleteQuery(productId, ruleId),
  resultKey: 'callRecRuleDelete',
  loader,
});
