import { useEffect, useRef } from 'react';
import { useSelector, useStore } from 'react-redux';
import { ToastService } from '@/components';
import { useHandler } from '@/components/hooks';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { ILoaderName, Loader } from '@/server/loaders';
import type { Group } from '@/server/operations/models';
import { employeesAC } from '@/store/actionCreatorIndex';
import { useMissingList } from '@/store/hooks/useMissingList';
import { sendAndWait } from '@/store/requests/outcomes';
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
  const { dispatch, getState } = useStore<RootState>();
  const productId = useSelector(getProductId) ?? '';
  const knownGroups = useSelector(getNotEmptyGroups);
  const { isSuccess } = useMissingList(groupsLoader, () => employeesAC.getGroups({ productId }));
  const asked = useRef<OnMade>(undefined);

  const comeBack = useHandler(async () => {
    const choose = asked.current;
    asked.current = undefined;
    if (!choose) return;
    // Where a group was made a moment ago, the list is being read anew: the later reading ends the wait for both.
    const { end } = await sendAndWait(dispatch, employeesAC.getGroups({ productId }), groupsLoader);
    if (end === 'failed') ToastService.getInstance().showError();
    const [group] = getNotEmptyGroups(getState());
    if (group) choose(group);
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
