import { ILoaderName, isRequestStateSuccess, Loader } from '@/server/loaders';
import { IVRAC } from '@/store/actionCreatorIndex';
import type { Recognition } from '@/store/requests/recognise';
import { getSchemas, getSchemasRequestState } from '@/store/selectorIndex';

export const schemesLoader = new Loader(ILoaderName.IVRSchemes);

/** A new scheme shows in the list by its name. */
export const recogniseScheme = (productId: string, name: string): Recognition => ({
  read: () => IVRAC.getFwdSchemas(productId),
  loader: schemesLoader,
  marks: (state) =>
    isRequestStateSuccess(getSchemasRequestState(state))
      ? (getSchemas(state) ?? []).flatMap((scheme) => (scheme.name === name ? scheme.id : []))
      : undefined,
});
