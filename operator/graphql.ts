/*
 * Turns the text of a GraphQL request into a checked document and then executes it. `readDocument`
 * parses and validates the text against the schema, keeps the outcome by text, and returns either
 * a request or a list of error messages, so a caller must tell the two apart before it calls
 * `run`. `run` picks the root object by the kind of operation and hands a possible fault to the
 * field resolver, which may replace the answer of a root field.
 */
import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import {
  buildSchema,
  type DocumentNode,
  type ExecutionResult,
  execute,
  type GraphQLFieldResolver,
  type GraphQLSchema,
  isNonNullType,
  Kind,
  parse,
  validate,
} from 'graphql';
import type { Fault } from './faults';
import { mutations, queries } from './resolvers';
import type { Context } from './resolvers/context';

/** Operations that work before there is a sign-in. */
const openOperations = new Set([
  'appVersionCheck',
  'registrationLegalEntity',
  'registrationIndividualStep1',
  'registrationIndividualStep2',
  'getListAvailablePlans',
  'registrationCreateCustomer',
]);

/**
 * Filled at the first use and then shared by `check` and `run`, so the schema file is read once.
 */
let built: GraphQLSchema | undefined;

const schema = () => {
  built ??= buildSchema(
    readFileSync(join(dirname(fileURLToPath(import.meta.url)), 'schema.graphql'), 'utf8'),
  );
  return built;
};

export interface GraphqlRequest {
  document: DocumentNode;
  /** Names of the root fields. */
  operations: string[];
  needsSignIn: boolean;
  isMutation: boolean;
}

/**
 * Refused texts are kept as well: their value is the list of messages.
 */
const checkedDocuments = new Map<string, GraphqlRequest | string[]>();
const mostCheckedDocuments = 500;

/** The document, or the sentences that say what is wrong with it. */
export const readDocument = (text: string): GraphqlRequest | string[] => {
  const known = checkedDocuments.get(text);
  // Objects and arrays are both truthy, so this test holds for either kind of outcome.
  if (known) {
    return known;
  }
  // The map never grows past 500 texts: a new one that finds it full empties it first and becomes
  // the only entry.
  if (checkedDocuments.size >= mostCheckedDocuments) {
    checkedDocuments.clear();
  }
  const checked = check(text);
  checkedDocuments.set(text, checked);
  return checked;
};

const check = (text: string): GraphqlRequest | string[] => {
  let document: DocumentNode;
  try {
    document = parse(text);
  } catch (error) {
    return [error instanceof Error ? error.message : String(error)];
  }
  const errors = validate(schema(), document);
  if (errors.length > 0) {
    return errors.map(({ message }) => message);
  }
  // Takes the field's name, not its alias: `{ mine: account { control } }` gives `account`.
  const operations = document.definitions.flatMap((definition) =>
    definition.kind === Kind.OPERATION_DEFINITION
      ? definition.selectionSet.selections.flatMap((field) =>
          field.kind === Kind.FIELD ? [field.name.value] : [],
        )
      : [],
  );
  return {
    document,
    operations,
    needsSignIn: !operations.every((name) => openOperations.has(name)),
    isMutation: document.definitions.some(
      (definition) => definition.kind === Kind.OPERATION_DEFINITION && definition.operation === 'mutation',
    ),
  };
};

const resolveField =
  (fault: Fault | undefined): GraphQLFieldResolver<Record<string, unknown>, Context> =>
  (source, args, context, info) => {
    // Only a root field has no `prev` in its path, so a nested field of the same name keeps its
    // own value.
    if (fault?.result !== undefined && !info.path.prev && (fault.on === info.fieldName || fault.on === '*')) {
      return fault.result;
    }
    const value = source[info.fieldName];
    // The function is called without its object, so a resolver can't rely on `this`.
    const result = typeof value === 'function' ? value(args, context) : value;
    // What has no value is null on the wire, never an empty text.
    return result === '' && !isNonNullType(info.returnType) ? null : result;
  };

export const run = async (
  { document, isMutation }: GraphqlRequest,
  variableValues: Record<string, unknown>,
  context: Context,
  fault: Fault | undefined,
): Promise<ExecutionResult> =>
  execute({
    schema: schema(),
    document,
    rootValue: isMutation ? mutations : queries,
    contextValue: context,
    variableValues,
    fieldResolver: resolveField(fault),
  });
