import type { Product } from '@/server/operations/models';
import texts from '@/texts/catalogue';

/** An exchange that nobody has named is called by its number. */
export const withName = (product: Product): Product =>
  product.name ? product : { ...product, name: texts.dashboard.namelessExchange(product.id) };
