import { useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { NoticeDialog } from '@/blocks/AccountNotice';
import { GroupForm } from '@/blocks/GroupForm';
import { LoadState, Page } from '@/components';
import { useHandler } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ILoaderName, Loader } from '@/server/loaders';
import { employeesAC } from '@/store/actionCreatorIndex';
import { useLoadDataByAction } from '@/store/hooks/useLoadDataByAction';
import { getAccount, getGroupById, getProductId } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';

const loader = new Loader(ILoaderName.GroupList);

/** Changes or deletes a group, unless the account is out of money. */
export function EditGroup({ navigation, route: { params } }: ScreenProps<'EditGroup'>) {
  const productId = useSelector(getProductId) ?? '';
  const stored = useSelector(getGroupById(params.group.id));
  const isInsufficientFunds = useSelector(getAccount)?.isInsufficientFunds ?? false;
  // Whoever is at work when the money ends keeps what he has typed.
  const [wasBlocked] = useState(isInsufficientFunds);
  const isBlocked = wasBlocked && isInsufficientFunds;
  // A deleted group leaves the store before the form has closed.
  const [group, setGroup] = useState(stored);
  if (!group && stored) setGroup(stored);
  const isLeft = useRef(false);

  const { loadData, requestState } = useLoadDataByAction({
    dispatchFn: () => employeesAC.getGroups({ productId }),
    loader,
    loadOnStart: !stored,
    saveDataOnUnmount: true,
  });

  /** Its own top-up leads away from this screen, too: it leaves once. */
  const leaveTab = useHandler(() => {
    if (!isBlocked || isLeft.current) return;
    isLeft.current = true;
    navigation.popToTop();
    navigation.navigate('Employees');
  });
  useEffect(() => navigation.addListener('blur', leaveTab), [navigation, leaveTab]);

  return (
    <>
      {group ? (
        <GroupForm
          navigation={navigation}
          onLeave={navigation.goBack}
          group={group}
          onEditGroupSuccess={params.onEditGroupSuccess}
        />
      ) : (
        <Page title={texts.group.editGroupTitle}>
          <LoadState state={requestState} onRetry={loadData} emptyText={texts.group.notFound} />
        </Page>
      )}
      <NoticeDialog type="blockEdit" isVisible={isBlocked} onRequestClose={leaveTab} />
    </>
  );
}
