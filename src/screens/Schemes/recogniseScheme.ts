/*
 * Describes how fresh data show whether an order has taken effect. Each recognition joins a
 * request that reads the data again, the loader of that request, and marks computed from the state
 * and, where needed, the order's payload. Marks are undefined when the data can't tell.
 */
import { ILoaderName, isRequestStateSuccess, Loader } from '@/server/loaders';
import { IVRAC } from '@/store/actionCreatorIndex';
import type { Recognition } from '@/store/requests/recognise';
import { getIncomingLines, getSchemas, getSchemasRequestState } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import { IScreensNames } from '@/texts/enumIndex';

export const schemesLoader = new Loader(ILoaderName.IVRSchemes);
export const linesLoader = new Loader(ILoaderName.IVRIncomingLines);
export const activateSchemeLoader = new Loader(ILoaderName.ActivateScheme);

/**
 * A successful read without a list counts as an empty list. Any other state gives undefined, so
 * that "not read" is never taken for "no schemes".
 */
const getKnownSchemes = (state: RootState) =>
  isRequestStateSuccess(getSchemasRequestState(state)) ? (getSchemas(state) ?? []) : undefined;

/** A new scheme shows in the list by its name. */
export const recogniseScheme = (productId: string, name: string): Recognition => ({
  read: () => IVRAC.getFwdSchemas(productId),
  loader: schemesLoader,
  // Schemes of another name add an empty array, which flatMap drops. Two namesakes give two ids,
  // so they stay distinguishable.
  marks: (state) => getKnownSchemes(state)?.flatMap((scheme) => (scheme.name === name ? scheme.id : [])),
});

/** The numbers tell which scheme takes their calls. */
export const activationRecognition: Recognition = {
  read: ({ payload: { productId } }) => IVRAC.loadIncomeLinesStart(productId, IScreensNames.IncomingLines),
  loader: linesLoader,
  // With lines on schemes 5 and 4, an order for 5 gives [false]; once both are on 5 it gives
  // [true].
  marks: (state, { payload: { schemaId, profileId } }) => {
    const lines = getIncomingLines(state)
      .flatMap(({ data }) => data)
      .filter(({ profile_id }) => profile_id === profileId);
    // The length is checked first because every() is true for an empty list, which would pass for
    // a finished activation.
    return lines.length ? [lines.every((line) => line.active_fwd_schema_id === schemaId)] : undefined;
  },
};

/** A deleted one is missing there. */
export const deletionRecognition: Recognition = {
  read: ({ payload: { productId } }) => IVRAC.getFwdSchemas(productId),
  loader: schemesLoader,
  marks: (state, { payload: { schemeId } }) => {
    const schemes = getKnownSchemes(state);
    return schemes && [schemes.some(({ id }) => id === schemeId)];
  },
};
