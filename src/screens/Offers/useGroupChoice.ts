import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useHandler } from '@/components/hooks';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import type { Group } from '@/server/operations/models';
import { employeesAC } from '@/store/actionCreatorIndex';
import { getNotEmptyFilteredGroups, getProductId } from '@/store/selectorIndex';
import type { EmptyGroupType } from '@/texts/enums/screenModes';

interface Options {
  navigation: Pick<ScreenNavigation, 'addListener' | 'navigate' | 'show'>;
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
  const groups = useSelector(getNotEmptyFilteredGroups);
  const [chosen, setChosen] = useState<Group>();
  const group = groups.length > 0 ? (chosen ?? groups[0]) : undefined;

  const load = useHandler(() => {
    if (productId) dispatch(employeesAC.getGroups({ productId }));
  });
  useEffect(() => navigation.addListener('focus', load), [navigation, load]);

  const chooseGroup = () => {
    if (!group) {
      navigation.navigate('EmptyGroup', { title: emptyTitle, emptyGroupType }, name);
      return;
    }
    const getGroup = (picked: Group) => () => {
      setChosen(picked);
      onChoice?.();
      navigation.show();
    };
    navigation.navigate(
      'GroupChange',
      { title, getGroup, activeGroupIds: [group.id], rootScreen: name, isNotMultiSelect: true },
      name,
    );
  };

  return { group, chooseGroup };
}
