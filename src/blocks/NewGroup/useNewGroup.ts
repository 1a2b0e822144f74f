import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { useHandler } from '@/components/hooks';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { ILoaderName, isRequestStateLoading } from '@/server/loaders';
import type { Group } from '@/server/operations/models';
import { getNotEmptyGroups, selectRequestState } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { EmptyGroupType } from '@/texts/enums/screenModes';

const getLoadState = selectRequestState(ILoaderName.GroupList);

/**
 * For a choice of a group where there is none yet: leads to making one. Whoever comes back with it has chosen it;
 * the list may still be on its way then.
 */
export function useNewGroup(
  navigation: Pick<ScreenNavigation, 'navigate' | 'isFocused' | 'addListener'>,
  emptyGroupType = EmptyGroupType.redirect,
) {
  const groups = useSelector(getNotEmptyGroups);
  const loadState = useSelector(getLoadState);
  const choose = useRef<(group: Group) => void>(undefined);

  const settle = useHandler(() => {
    if (!choose.current || !navigation.isFocused() || isRequestStateLoading(loadState)) return;
    const [group] = groups;
    if (group) choose.current(group);
    choose.current = undefined;
  });
  useEffect(() => navigation.addListener('focus', settle), [navigation, settle]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: they are what it waits for
  useEffect(settle, [groups, loadState, settle]);

  return {
    hasGroups: groups.length > 0,
    makeGroup: (onMade: (group: Group) => void) => {
      choose.current = onMade;
      navigation.navigate('EmptyGroup', {
        title: texts.group.addGroup,
        emptyGroupType,
      });
    },
  };
}
