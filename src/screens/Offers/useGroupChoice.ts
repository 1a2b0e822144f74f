import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useHandler } from '@/components/hooks';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { ILoaderName, isRequestStateError } from '@/server/loaders';
import type { Group } from '@/server/operations/models';
import { employeesAC } from '@/store/actionCreatorIndex';
import { getNotEmptyGroups, getProductId, selectRequestState } from '@/store/selectorIndex';
import type { EmptyGroupType } from '@/texts/enums/screenModes';

const getLoadState = selectRequestState(ILoaderName.GroupList);

interface Options {
  navigation: Pick<ScreenNavigation, 'addListener' | 'navigate'>;
  /** Of the route that asks; the picker finds its way back by it. */
  name: 'AlgorithmSubscribe' | 'ExtensionSubscribe';
  title: string;
  /** What is told where there is no group to choose. */
  emptyTitle: string;
  emptyGroupType: EmptyGroupType;
  onChoice?: () => void;
}

/** The group for which an option is connected: the first one until the user chooses another. */
export function useGroupChoice({ navigation, name, title, emptyTitle, emptyGroupType, onChoice }: Options) {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  const groups = useSelector(getNotEmptyGroups);
  const hasFailed = isRequestStateError(useSelector(getLoadState));
  const [chosenId, setChosenId] = useState<string>();
  // Saved with all its settings: those of the last reading, lest a change made meanwhile is undone.
  const group = groups.find(({ id }) => id === chosenId) ?? groups[0];

  const load = useHandler(() => {
    if (productId) dispatch(employeesAC.getGroups({ productId }));
  });
  useEffect(() => navigation.addListener('focus', load), [navigation, load]);

  const chooseGroup = () => {
    // Without an answer nobody knows that there are no groups: the picker asks again.
    if (!group && !hasFailed) {
      navigation.navigate('EmptyGroup', { title: emptyTitle, emptyGroupType }, name);
      return;
    }
    const getGroup = (picked: Group) => () => {
      setChosenId(picked.id);
      onChoice?.();
    };
    navigation.navigate(
      'GroupChange',
      { title, getGroup, activeGroupIds: group ? [group.id] : [], rootScreen: name, isNotMultiSelect: true },
      name,
    );
  };

  return { group, chooseGroup };
}
