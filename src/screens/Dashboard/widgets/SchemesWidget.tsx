import { useDispatch, useSelector } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { IvrMainMainIcon } from '@/components/icons';
import { FiltrationService } from '@/components/search';
import { NavigationService } from '@/navigation/NavigationService';
import { ILoaderName } from '@/server/loaders';
import { IVRAC } from '@/store/actionCreatorIndex';
import { getProductId, getSchemas, selectRequestState } from '@/store/selectorIndex';
import { IScreensNames } from '@/texts/enumIndex';
import { useProductCard } from '../useProductCard';
import { ShortList, type ShortListCard, ShortRow } from './ShortList';

const getRequestState = selectRequestState(ILoaderName.IVRSchemes);

export function SchemesWidget({ widget }: ShortListCard) {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  const schemes = useSelector(getSchemas);

  const load = useHandler(() => {
    if (productId) dispatch(IVRAC.getFwdSchemas(productId));
  });
  const card = useProductCard({ requestState: useSelector(getRequestState), load });

  return (
    <ShortList
      widget={widget}
      rows={schemes}
      {...card}
      onOpenAll={() => NavigationService.navigate(IScreensNames.IncomingLines)}
      getKey={({ id }) => id}
      renderRow={(scheme) => {
        const name = FiltrationService.clearMarkTextInclusion(scheme.name);
        return (
          <ShortRow
            icon={<IvrMainMainIcon />}
            title={name}
            onPress={() =>
              NavigationService.navigate(IScreensNames.IVRSchemeEdit, { item: { ...scheme, name } })
            }
          />
        );
      }}
    />
  );
}
