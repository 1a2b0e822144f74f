import { useDispatch, useSelector } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { IvrMainMainIcon } from '@/components/icons';
import { FiltrationService } from '@/components/search';
import { NavigationService } from '@/navigation/NavigationService';
import { ILoaderName, RequestState } from '@/server/loaders';
import { IVRAC } from '@/store/actionCreatorIndex';
import { getCurrentProductInfo, getSchemas, selectRequestState } from '@/store/selectorIndex';
import { IScreensNames } from '@/texts/enumIndex';
import { useLoadInFront } from '../useLoadInFront';
import { ShortList, type ShortListCard, ShortRow } from './ShortList';

const getRequestState = selectRequestState(ILoaderName.IVRSchemes);

export function SchemesWidget({ widget }: ShortListCard) {
  const dispatch = useDispatch();
  const productInfo = useSelector(getCurrentProductInfo);
  const schemes = useSelector(getSchemas);
  const requestState = useSelector(getRequestState);

  const load = useHandler(() => {
    if (productInfo) dispatch(IVRAC.getFwdSchemas(productInfo.id));
  });
  const isAsked = useLoadInFront({ about: productInfo, load });

  return (
    <ShortList
      widget={widget}
      rows={schemes}
      requestState={isAsked ? requestState : RequestState.in_progress}
      onRetry={load}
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
