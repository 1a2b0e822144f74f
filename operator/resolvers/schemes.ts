/*
 * Lists, saves, activates and deletes the schemes of a product, each a named tree of nodes. Adding
 * and updating are one function, which goes by whether an id was sent. Lines point to their scheme
 * by id, so activation writes to the lines, the list finds its numbers through them, and deletion
 * is refused while one still points there.
 */
import type { IvrNode, IvrRule, Scheme } from '../model';
import { accountOf, type Context, type ForProduct, productOf, type Resolvers } from './context';
import { askedRefusal, refuse, refuseField, success } from './outcome';

interface ForScheme extends ForProduct {
  schema_id: string;
}

interface NodeInput {
  type?: string;
  action?: string;
  schedule?: { from?: string; to?: string; rules?: Partial<IvrRule>[] };
  attributes?: Record<string, unknown>;
  items?: NodeInput[];
}

interface SaveScheme extends ForProduct {
  schema_id?: string;
  schema_name?: string;
  ivr: NodeInput[];
}

/**
 * Gives a node its stored form, down through its items. Absent parts become null, but an empty
 * list of items stays an empty list. The two ids in attributes turn from text into numbers, "17"
 * into 17, and are left as they came when empty or absent.
 */
const savedNode = ({ type = 'ACTION', action, schedule, attributes, items }: NodeInput): IvrNode => ({
  type,
  action: action ?? null,
  schedule: schedule
    ? {
        from: schedule.from ?? null,
        to: schedule.to ?? null,
        rules: (schedule.rules ?? []).map(({ day = 'ALL', exact_day = null, from = '', to = '' }) => ({
          day,
          exact_day,
          from,
          to,
        })),
      }
    : null,
  attributes: attributes
    ? {
        ...attributes,
        ...(attributes.fwd_target_id ? { fwd_target_id: Number(attributes.fwd_target_id) } : {}),
        ...(attributes.voice_id ? { voice_id: Number(attributes.voice_id) } : {}),
      }
    : null,
  items: items?.map(savedNode) ?? null,
});

const schemaOf = ({ product_id }: ForProduct, { id, ivr }: Scheme) => ({ product_id, schema_id: id, ivr });

const notUnique = 3106;

export const schemeQueries: Resolvers = {
  fwdSchemas: (args: ForProduct, context: Context) => {
    const { schemes, lines } = productOf(context, args);
    return schemes.map(({ id, name, desc }) => ({
      id,
      name,
      desc,
      lines: lines
        .filter(({ active_fwd_schema_id }) => active_fwd_schema_id === id)
        .map(({ number }) => number),
    }));
  },
  fwdSchemaItems: ({ schema_id, ...args }: ForScheme, context: Context) => {
    const scheme = productOf(context, args).schemes.find(({ id }) => id === schema_id);
    return scheme ? { ...success, schema: schemaOf(args, scheme) } : refuse(3100, 'Нет такой схемы');
  },
};

/**
 * All refusals come before the first write, so a refused save changes nothing.
 */
const save = ({ schema_id, schema_name, ivr, ...args }: SaveScheme, context: Context) => {
  const product = productOf(context, args);
  const asked = askedRefusal({ schema_name });
  if (asked) {
    return asked;
  }
  // The scheme being saved is left out of the comparison, otherwise saving it under its present
  // name would be refused.
  if (product.schemes.some(({ id, name }) => id !== schema_id && name === schema_name)) {
    return refuseField('schema_name', notUnique);
  }
  const known = product.schemes.find(({ id }) => id === schema_id);
  // Only an id that was sent and not found is refused. Without an id a new scheme is made.
  if (schema_id && !known) {
    return refuse(3100, 'Нет такой схемы');
  }
  // The counter is raised before use and belongs to the whole product: lines that are bought take
  // their ids from it too.
  const scheme: Scheme = known ?? { id: String(++product.nextId), name: '', desc: '', ivr: [] };
  scheme.name = schema_name ?? scheme.name;
  // The tree is replaced as a whole, while a missing name keeps the old one.
  scheme.ivr = ivr.map(savedNode);
  if (!known) {
    product.schemes.push(scheme);
  }
  return { ...success, schema: schemaOf(args, scheme) };
};

export const schemeMutations: Resolvers = {
  fwdSchemaAdd: save,
  fwdSchemaSettingsUpdate: save,
  fwdSchemaActivate: (
    { schema_id, profile_id, ...args }: ForProduct & { schema_id?: string; profile_id: string },
    context: Context,
  ) => {
    const { schemes, lines } = productOf(context, args);
    const scheme = schemes.find(({ id }) => id === schema_id);
    // A scheme without nodes can be saved but not activated.
    if (!scheme || scheme.ivr.length === 0) {
      return refuse(3100, 'Схему нельзя включить');
    }
    // Every line of the profile switches over, and lines of other profiles keep their scheme.
    for (const line of lines.filter((known) => known.profile_id === profile_id)) {
      line.active_fwd_schema_id = scheme.id;
    }
    return success;
  },
  fwdSchemaDelete: ({ schema_id, ...args }: ForScheme, context: Context) => {
    const product = productOf(context, args);
    if (product.lines.some(({ active_fwd_schema_id }) => active_fwd_schema_id === schema_id)) {
      return refuse(5005, 'Схема включена на номере');
    }
    product.schemes = product.schemes.filter(({ id }) => id !== schema_id);
    return success;
  },
  fwdSchemaUpdate: (
    { schema_id, description = '' }: { schema_id?: string; description?: string },
    context: Context,
  ) => {
    // No product is named in this request, so the schemes of all open products are searched and
    // the first with the id is taken.
    const scheme = accountOf(context)
      .openProducts.flatMap(({ schemes }) => schemes)
      .find(({ id }) => id === schema_id);
    if (!scheme) {
      return refuse(3100, 'Нет такой схемы');
    }
    scheme.desc = description;
    return success;
  },
};
