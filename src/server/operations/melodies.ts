/*
 * Builds the request for a product's melodies and files the answer under the product's id.
 */
import { MelodyActions } from '@/store/actionTypeIndex';
import { ILoaderName, Loader } from '../loaders';
import type { QueryOptions } from '../requestOptions';
import { field, query, str } from './document';

export const melodiesQueryOptions = (productId: string): QueryOptions => ({
  query: query(field('melodies', { product_id: str(productId) }, 'id name is_system')),
  loader: new Loader(ILoaderName.MelodiesList),
  takeUntil: MelodyActions.ReceiveMelodiesStop,
  // An empty or missing list leaves the id out altogether.
  dataMapper: (_state, { melodies }) => ({ melodies: melodies?.length ? { [productId]: melodies } : {} }),
});
