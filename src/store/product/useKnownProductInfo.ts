import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { getCurrentProductInfo, getProductId } from '../selectorIndex';

/** A refresh clears the chosen exchange for a moment: until it is there again, what was known goes on. */
export function useKnownProductInfo() {
  const productInfo = useSelector(getCurrentProductInfo);
  const productId = useSelector(getProductId);
  const known = useRef(productInfo);
  useEffect(() => {
    if (productInfo) known.current = productInfo;
  }, [productInfo]);
  // Another exchange has services of its own.
  return productId ? productInfo : known.current;
}
