/*
 * Offers the roles held in the store as a searchable list and passes the chosen one to the caller.
 * The roles are requested when the screen opens, and the sections are rebuilt when the groups or
 * paid options change. A tap goes through `choose`, which finds the role again by its id and takes
 * one of three ways: the offer of a plan, the explanation for a robot role, or the hand-back that
 * closes the screen.
 */
import { useMemo, useState } from 'react';
import { useSelector } from 'react-redux';
import { PaidByPeriod, UpSaleScreen } from '@/blocks/UpSale';
import { ChoiceList, EAlert, Page, VeltoAlertManager } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ILoaderName, Loader, RequestState } from '@/server/loaders';
import { isRobotRole, type Role } from '@/server/operations/models';
import { productAC } from '@/store/actionCreatorIndex';
import { useLoadDataByAction } from '@/store/hooks/useLoadDataByAction';
import { usePaidOption } from '@/store/hooks/usePaidOption';
import { isSubscribed } from '@/store/product/options';
import { getProductId, getRoleGroups } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { IServices } from '@/texts/enums/services';
import { AddRobotContent } from './AddRobotContent';
import { useHandBack } from './useHandBack';

const { needBaseATC } = texts.group.upsale;

/**
 * Only explains: nothing is reported to the caller and the picker stays open, so another role can
 * still be chosen.
 */
const explainRobot = () =>
  VeltoAlertManager.addAlert({
    id: EAlert.prompt,
    os: 'android',
    isFullScreen: true,
    showCloseIcon: true,
    content: <AddRobotContent />,
    buttons: [{ title: texts.global.continue }],
  });

/** Chooses what an employee may see and do. */
export function RoleChange({ navigation, route: { params } }: ScreenProps<'RoleChange'>) {
  const productId = useSelector(getProductId) ?? '';
  const hasGroups = isSubscribed(usePaidOption(IServices.ALLOW_GROUPS));
  const paidRoles = usePaidOption(IServices.ROLES_EXTEND);
  const groups = useSelector(getRoleGroups);
  const handBack = useHandBack(navigation);
  const [unavailable, setUnavailable] = useState<Role>();
  const { loadData, requestState } = useLoadDataByAction({
    dispatchFn: () => productAC.getProductRoles(productId),
    loader: new Loader(ILoaderName.ProductRoles),
    loadOnStart: true,
  });

  // The notes and the plan check rest on the same two facts and must change together. A paid role
  // without groups gets the "need basic" note and is barred; with groups but without
  // `ROLES_EXTEND` it gets a price note and can still be chosen; with both it has no note.
  const { needsPlan, sections } = useMemo(() => {
    const getNote = ({ is_paid }: Role) => {
      if (!is_paid) return undefined;
      if (!hasGroups) return texts.dashboard.settings.callRecordSettings.upSaleTypes.upSaleNeedBasic;
      if (isSubscribed(paidRoles)) return undefined;
      return <PaidByPeriod isAlone service={paidRoles} />;
    };
    return {
      needsPlan: ({ is_paid }: Role) => Boolean(is_paid) && !hasGroups,
      sections: groups.map(({ groupName, list }) => ({
        title: groupName,
        data: list.map((role) => ({ id: Number(role.id), text: role.name, note: getNote(role) })),
      })),
    };
  }, [groups, hasGroups, paidRoles]);

  const choose = (chosenId: unknown) => {
    // The rows carry `Number(role.id)`, so the role is looked up by the same conversion: an id of
    // "7" is matched by 7. An empty selection arrives as `undefined`, matches nothing and ends at
    // the next line.
    const role = groups.flatMap(({ list }) => list).find(({ id }) => Number(id) === chosenId);
    if (!role) return;
    // The plan check goes first, so a paid robot role without groups leads to the offer and not to
    // the explanation. Neither of these two ways uses up `handBack`, which works only once.
    if (needsPlan(role)) setUnavailable(role);
    else if (isRobotRole(role.id)) explainRobot();
    else handBack(() => params.getRole(role));
  };
  const closeOffer = () => setUnavailable(undefined);

  return (
    <Page title={texts.employees.roleChange} transparentWATS scrolls={false}>
      <ChoiceList
        searchFor={texts.employees.newEmployee.roleList.searchPlaceholder}
        sections={sections}
        selected={params.activeRoleId ? [Number(params.activeRoleId)] : []}
        onChange={([id]) => choose(id)}
        // There is always a role to choose, also when no others could be loaded.
        state={requestState === RequestState.in_progress ? requestState : RequestState.success}
        onRetry={loadData}
        onRefresh={loadData}
      />
      <UpSaleScreen
        isModal
        centered
        isModalVisible={unavailable !== undefined}
        plan="basic"
        message={needBaseATC.roleDescription(unavailable?.name ?? '')}
        isCancelButton
        cancelCallback={closeOffer}
        onPress={() => {
          // The offer's visibility hangs on `unavailable`, so it is cleared before leaving; left
          // set, the modal would stay visible as long as this screen is mounted.
          closeOffer();
          navigation.navigate(IScreensNames.AvailablePlanList);
        }}
      />
    </Page>
  );
}
