import type { ReactNode } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { Loadable } from '@/components';
import { productInfoLoader } from '@/server/loaders';
import { productAC } from '@/store/actionCreatorIndex';
import { useAccountReading } from '@/store/hooks/useAccountReading';
import { findOption, type Option } from '@/store/product/options';
import { getCurrentProductInfo, getProductId, selectRequestState } from '@/store/selectorIndex';
import type { IServices } from '@/texts/enums/services';

const getInfoState = selectRequestState(productInfoLoader.key);

interface PaidServiceProps {
  code?: IServices;
  /** The option is an empty record where the exchange lacks it. */
  children: (service: Option) => ReactNode;
}

/** Holds back what sells an option until the exchange's prices are there: an offer may open before them. */
export function PaidService({ code, children }: PaidServiceProps) {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  const info = useSelector(getCurrentProductInfo);
  const infoState = useSelector(getInfoState);
  const account = useAccountReading();
  const load = () => {
    if (!productId) account.readAgain();
    else dispatch(productAC.startLoadProductInfo({ productId, loader: productInfoLoader }));
  };
  return (
    <Loadable state={productId ? infoState : account.state} data={info} onRetry={load}>
      {(known) => children(code ? findOption(known, code) : {})}
    </Loadable>
  );
}
