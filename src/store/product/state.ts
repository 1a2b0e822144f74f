import type { Product } from '@/server/operations/models';

export interface ProductState {
  /** The exchange that the user works with. */
  product: Product | null;
  /** A choice was made, be it that of none. */
  productInitialized?: boolean;
}

export const initialProduct: ProductState = { product: null };
