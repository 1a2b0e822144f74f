import { useDispatch, useSelector } from 'react-redux';
import { appAC } from '@/store/actionCreatorIndex';
import { getProductId } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';

const { detailsUrl, detailsUrlQueries } = texts.dashboard.settings.tariff;

/** Opens the operator's page about the tariffs, with the user signed in. */
export function useOpenWebTariffDescription() {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId) ?? '';
  return () => {
    dispatch(appAC.openLinkWithAuthorization(detailsUrl, detailsUrlQueries(productId)));
  };
}
