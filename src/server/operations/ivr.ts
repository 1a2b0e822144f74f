/*
 * Loads, saves, activates and deletes the schemes that incoming calls follow. A scheme is a list
 * of blocks, each with a schedule and steps; on saving, `toBlock` writes the block and
 * `addIVRSchemeDataItemAttr` picks the attributes that suit the kind of step. Creating and editing
 * share one builder and differ by a flag. A load asks for nested items to a fixed depth and
 * refuses an answer without a scheme, so that nothing empty can be saved over a real one.
 */
import { graphAPIAC, IVRAC } from '@/store/actionCreatorIndex';
import { IVRActions } from '@/store/actionTypeIndex';
import type { ProductLoad } from '@/store/base/payloads';
import type { IVRSchemeSubmitOptions } from '@/store/IVR/actions';
import texts from '@/texts/catalogue';
import { ILoaderName, Loader, optimisticLoader } from '../loaders';
import type { QueryOptions } from '../requestOptions';
import { field, ifGiven, mutation, num, query, type ValueRecord, word } from './document';
import {
  type EIVRSchemeAction,
  EIVRSchemeType,
  type IVRSchemeBlock,
  type IVRSchemeItem,
  isIVRItemActionDialMember,
  isIVRItemActionDialNumber,
  isIVRItemActionEmail,
  isIVRItemActionMelody,
} from './models';
import { buildIVRSchedule } from './schedule';
import { OUTCOME, OUTCOME_BY_FIELD } from './selections';
import type { ServerData } from './serverData';

/**
 * The fields of one node, whatever its kind, without its children. GraphQL has no recursive
 * selection, so the users of this text write out each further level themselves.
 */
const NODE = `type action schedule { from to rules { day exact_day from to } }
  condition { type dtmf_key dtmf_timeout ext_min ext_max failed_count recogn_text_pattern }
  attributes {
    disable pass_disable pass_len passwords { value description } wait_greeting_end play_trigger text
    settings { lang voice emotion speed } type voice_id path target fwd_target_id fwd_number mbr_strategy
    timeout email
  }`;

/** How deep schemes made in the web cabinet go. */
const LOADED_LEVELS = 7;

/**
 * Nests the selection level by level: `nodes(3)` gives a node with `items` that have `items`, and
 * the innermost level asks for no children.
 */
const nodes = (levels: number): string => (levels > 1 ? `${NODE} items { ${nodes(levels - 1)} }` : NODE);

/**
 * The load and both kinds of save wrap their nodes in this, so their answers have the same shape
 * and differ only in depth.
 */
const schemaOf = (ivr: string) => `schema { product_id schema_id ivr { ${ivr} } } ${OUTCOME_BY_FIELD}`;

/** What the web cabinet has set beside the choices made here goes back as it came. */
export const addIVRSchemeDataItemAttr = (item: IVRSchemeItem): ValueRecord | undefined => {
  const attributes = item.attributes ?? {};
  // A melody step gets a complete set even from empty attributes: the trigger falls back to
  // `ALWAYS`, also when it is an empty string, and the type is fixed. `wait_greeting_end` is sent
  // only when true.
  if (isIVRItemActionMelody(item)) {
    return {
      play_trigger: word(attributes.play_trigger || 'ALWAYS'),
      type: word('STORAGE'),
      wait_greeting_end: attributes.wait_greeting_end || undefined,
      voice_id: ifGiven(num, attributes.voice_id),
    };
  }
  // The test is for a string, not for a filled one: an empty address is sent as it is, while null
  // or a missing one leaves the step without attributes.
  if (isIVRItemActionEmail(item)) {
    return typeof attributes.email === 'string' ? { email: attributes.email } : undefined;
  }
  // Checks at compile time that only dial steps are left here. A new kind of action not handled
  // above fails to compile instead of quietly losing its attributes.
  item satisfies { action: EIVRSchemeAction.dial };
  // Dialling a number always sends a timeout, whereas for a stored target below it is optional.
  if (isIVRItemActionDialNumber(item)) {
    return {
      target: word(attributes.target),
      fwd_number: attributes.fwd_number,
      timeout: num(attributes.timeout),
    };
  }
  // Covers targets known by id, such as `acd` with id 8. A strategy already set is kept, and only
  // a missing or empty one becomes `DEF_NUMBER`.
  if (isIVRItemActionDialMember(item)) {
    return {
      target: word(attributes.target),
      fwd_target_id: num(attributes.fwd_target_id),
      mbr_strategy: word(attributes.mbr_strategy || 'DEF_NUMBER'),
      timeout: ifGiven(num, attributes.timeout),
    };
  }
  // A dial step that fits neither form still goes out, but without attributes.
  return undefined;
};

/**
 * The filter tells undefined from null: a step whose attributes are undefined is dropped, and one
 * with null is sent with its type and action alone. A null schedule leaves the key out, while a
 * schedule with no rules is kept, since the two mean different things to the block.
 */
const toBlock = ({ schedule, items }: IVRSchemeBlock): ValueRecord => ({
  type: word(EIVRSchemeType.PROCEDURE),
  schedule: buildIVRSchedule(schedule),
  items: items
    // Only a new step can lack them: a stored one of which nothing is set goes back as it came.
    .filter(({ attributes }) => attributes !== undefined)
    .map((item) => ({
      type: word(EIVRSchemeType.ACTION),
      action: word(item.action),
      attributes: item.attributes ? addIVRSchemeDataItemAttr(item) : undefined,
    })),
});

/** Blocks that print the same text are the same to the server. */
export const printIVRBlock = (block: IVRSchemeBlock): string => field('block', toBlock(block));

/**
 * The scheme id is sent only on an edit, so an id passed while creating has no effect. Blocks and
 * steps come back in full, and the level below them with type and action only.
 */
export const addIVRSchemeQuery = (
  { schemeId, productId, name, data }: Omit<IVRSchemeSubmitOptions, 'loader'>,
  isEdit = false,
) =>
  mutation(
    field(
      isEdit ? 'fwdSchemaSettingsUpdate' : 'fwdSchemaAdd',
      {
        schema_id: isEdit ? ifGiven(num, schemeId) : undefined,
        product_id: num(productId),
        schema_name: name,
        ivr: data.map(toBlock),
      },
      schemaOf(`${NODE} items { ${NODE} items { type action } }`),
    ),
  );

export const addIVRSchemeQueryOptions = (scheme: IVRSchemeSubmitOptions): QueryOptions => ({
  query: addIVRSchemeQuery(scheme),
  resultKey: 'fwdSchemaAdd',
  loader: scheme.loader,
});

/**
 * The flag makes the builder use the `fwdSchemaSettingsUpdate` field, and the result key repeats
 * that name, so the two have to change together.
 */
export const editIVRSchemeQueryOptions = (scheme: IVRSchemeSubmitOptions): QueryOptions => ({
  query: addIVRSchemeQuery(scheme, true),
  resultKey: 'fwdSchemaSettingsUpdate',
  loader: scheme.loader,
});

export const loadIVRSchemeQuery = (productId: string, schemaId: string) =>
  query(
    field(
      'fwdSchemaItems',
      { product_id: num(productId), schema_id: num(schemaId) },
      schemaOf(nodes(LOADED_LEVELS)),
    ),
  );

export const loadIVRSchemeQueryOptions = ({
  productId,
  schemaId,
  loader,
}: ProductLoad & { schemaId: string }): QueryOptions => ({
  query: loadIVRSchemeQuery(productId, schemaId),
  resultKey: 'fwdSchemaItems',
  loader,
  takeUntil: IVRActions.ClearIVRSchemeStart,
  // A missing schema is an error, but a schema whose `ivr` is null is not: it gives undefined
  // `IVRSchemeData`.
  dataMapper: (_state, { fwdSchemaItems }) => {
    // It would open as an empty scheme, to be saved over the real one.
    if (!fwdSchemaItems?.schema) throw texts.api.mainError;
    return { IVRSchemeData: fwdSchemaItems.schema.ivr ?? undefined };
  },
});

export const activateScheme = (schemaId: string, profileId: string, productId: string) =>
  mutation(
    field(
      'fwdSchemaActivate',
      { schema_id: schemaId, profile_id: profileId, product_id: productId },
      OUTCOME,
    ),
  );

/** Makes the scheme the one that incoming calls of a line take. */
export const activateSchemeQueryOptions = (
  schemaId: string,
  profileId: string,
  productId: string,
  loader: Loader,
): QueryOptions => ({
  query: activateScheme(schemaId, profileId, productId),
  resultKey: 'fwdSchemaActivate',
  loader,
  onSuccessActions: [IVRAC.activateFwdSchemaSuccess(schemaId, profileId, productId)],
});

/** The answer is stored also when it refuses, and then fails the loader too. */
export const deleteIVRSchemeQueryOptions = ({
  productId,
  schemeId,
}: {
  productId: string;
  schemeId: string;
}): QueryOptions => ({
  query: mutation(
    field('fwdSchemaDelete', { product_id: num(productId), schema_id: num(schemeId) }, OUTCOME_BY_FIELD),
  ),
  resultKey: 'deleteIVRScheme',
  loader: optimisticLoader,
  // Success needs no further action. Any other status raises an error on the same
  // `optimisticLoader` that the options name, with the status as the error, which is undefined if
  // the answer is missing.
  successActionCreator: ({ fwdSchemaDelete }: Pick<ServerData, 'fwdSchemaDelete'>) =>
    fwdSchemaDelete?.status === texts.api.authService.codes.success
      ? undefined
      : graphAPIAC.loaderError({ loader: optimisticLoader, error: fwdSchemaDelete?.status }),
});

/**
 * Changes only the description; `desc`, as the lists call it, is named `description` in this
 * argument.
 */
export const editScheme = ({ id, desc }: { id: string; desc: string }) =>
  mutation(field('fwdSchemaUpdate', { schema_id: id, description: desc }, OUTCOME));

export const fwdSchemasQuery = (productId: string) =>
  query(field('fwdSchemas', { product_id: productId }, 'id name desc lines'));

export const fwdSchemasOptions = (productId: string): QueryOptions => ({
  query: fwdSchemasQuery(productId),
  loader: new Loader(ILoaderName.IVRSchemes),
  // A null answer becomes an empty list, so the store does not receive null for the schemes.
  dataMapper: (_state, { fwdSchemas }) => ({ fwdSchemas: fwdSchemas ?? [] }),
});
