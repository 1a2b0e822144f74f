import type { Product } from '@/server/operations/models';
import texts from '@/texts/catalogue';

/** Each exchange with a name. One that nobody has named is called by its number; namesakes are told apart by theirs. */
export const withNames = (products: readonly Product[]): Product[] =>
  products.map((product) => {
    const isTold =
      product.name && !products.some(({ id, name }) => id !== product.id && name === product.name);
    return isTold ? product : { ...product, name: texts.dashboard.numberedExchange(product) };
  });
