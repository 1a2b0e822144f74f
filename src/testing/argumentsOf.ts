import { type FieldNode, Kind, parse, valueFromASTUntyped } from 'graphql';

const rootFields = (document: string): FieldNode[] =>
  parse(document).definitions.flatMap((definition) =>
    definition.kind === Kind.OPERATION_DEFINITION
      ? definition.selectionSet.selections.filter((selection) => selection.kind === Kind.FIELD)
      : [],
  );

export const rootFieldsOf = (document: string) => rootFields(document).map(({ name }) => name.value);

/** What the server reads out of a document's first field. */
export const argumentsOf = (document: string): Record<string, unknown> =>
  Object.fromEntries(
    (rootFields(document)[0]?.arguments ?? []).map(({ name, value }) => [
      name.value,
      valueFromASTUntyped(value),
    ]),
  );

/** How an argument stands in the document: quoted, bare or as a structure. */
export const kindsOf = (document: string): Record<string, Kind> =>
  Object.fromEntries(
    (rootFields(document)[0]?.arguments ?? []).map(({ name, value }) => [name.value, value.kind]),
  );
