import { useEffect, useRef } from 'react';
import { useSelector, useStore } from 'react-redux';
import { useHandler } from '@/components/hooks';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { ILoaderName, Loader } from '@/server/loaders';
import type { Group } from '@/server/operations/models';
import { employeesAC } from '@/store/actionCreatorIndex';
import { useMissingList } from '@/store/hooks/useMissingList';
import { useSend } from '@/store/hooks/useSend';
import { getNotEmptyGroups, getProductId } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { EmptyGroupType } from '@/texts/enums/screenModes';

const groupsLoader = new Loader(ILoaderName.GroupList);

type OnMade = (group: Group) => void;

/** For a choice of a group where there is none yet: leads to making one. Whoever comes back with it has chosen it. */
export function useNewGroup(
  navigation: Pick<ScreenNavigation, 'navigate' | 'addListener'>,
  emptyGroupType = EmptyGroupType.redirect,
) {
  const { getState } = useStore<RootState>();
  const productId = useSelector(getProductId) ?? '';
  const knownGroups = useSelector(getNotEmptyGroups);
  const { isSuccess } = useMissingList(groupsLoader, () => employeesAC.getGroups({ productId }));
  const asked = useRef<OnMade>(undefined);
  const awaited = useRef<OnMade>(undefined);

  const { send } = useSend({
    loader: groupsLoader,
    onDone: () => {
      const [group] = getNotEmptyGroups(getState());
      if (group) awaited.current?.(group);
    },
  });
  const comeBack = useHandler(() => {
    if (!asked.current) return;
    awaited.current = asked.current;
    asked.current = undefined;
    // The group may have been made a moment ago, and its list still be on its way.
    send(employeesAC.getGroups({ productId }));
  });
  useEffect(() => navigation.addListener('focus', comeBack), [navigation, comeBack]);

  return {
    /** Also while that can't be told: whoever has groups must not come back with one that he didn't choose. */
    hasGroups: knownGroups.length > 0 || !isSuccess,
    makeGroup: (onMade: OnMade) => {
      asked.current = onMade;
      navigation.navigate('EmptyGroup', {
        title: texts.group.addGroup,
        emptyGroupType,
      });
    },
  };
}
