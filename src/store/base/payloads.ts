import type { Loader } from '@/server/loaders';

/** What a request about one product carries at least. */
export interface ProductLoad {
  productId: string;
  loader: Loader;
}
