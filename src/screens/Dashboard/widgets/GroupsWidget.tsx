import { useDispatch, useSelector } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { GroupMainIcon } from '@/components/icons';
import { NavigationService } from '@/navigation/NavigationService';
import { RequestState, widgetGroupsLoader } from '@/server/loaders';
import { employeesAC } from '@/store/actionCreatorIndex';
import { getProductId, getWidgetGroupsByList, selectRequestState } from '@/store/selectorIndex';
import { IScreensNames } from '@/texts/enumIndex';
import { useLoadInFront } from '../useLoadInFront';
import { ShortList, type ShortListCard, ShortRow } from './ShortList';

const DELAY = 1500;
const getRequestState = selectRequestState(widgetGroupsLoader.key);

export function GroupsWidget({ widget }: ShortListCard) {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  const groups = useSelector(getWidgetGroupsByList);
  const requestState = useSelector(getRequestState);

  const load = useHandler(() => {
    if (productId)
      dispatch(employeesAC.getGroups({ productId, searchText: '', isList: true, isWidget: true }));
  });
  const isAsked = useLoadInFront({ about: productId, delay: DELAY, load });

  return (
    <ShortList
      widget={widget}
      rows={groups}
      requestState={isAsked ? requestState : RequestState.in_progress}
      onRetry={load}
      onOpenAll={() => NavigationService.navigate(IScreensNames.Employees, { isGroup: true })}
      getKey={({ id }) => id}
      renderRow={(group) => (
        <ShortRow
          icon={<GroupMainIcon />}
          title={group.name}
          description={group.extension ?? ''}
          onPress={() => NavigationService.navigate(IScreensNames.EditableEmployeeList, { group })}
        />
      )}
    />
  );
}
