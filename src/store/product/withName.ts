import type { Product } from '@/server/operations/models';

const NAMELESS = 'Виртуальная АТС №';

/** An exchange that nobody has named is called by its number. */
export const withName = (product: Product): Product =>
  product.name ? product : { ...product, name: NAMELESS + product.id };
