import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { NoticeDialog } from '@/blocks/AccountNotice';
import { EmployeeForm } from '@/blocks/EmployeeForm';
import { GroupForm } from '@/blocks/GroupForm';
import { Page, SwipeTabs } from '@/components';
import { useAndroidBackButton, useHandler } from '@/components/hooks';
import { NavigationService } from '@/navigation/NavigationService';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { getAccount } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';

const GROUP_TAB = 1;

/** Creates whatever is missing: an employee or a group. */
export function NewEmployees({
  navigation,
  route,
}: ScreenProps<'NewEmployees' | 'NewEmployeesSwipeDisabled'>) {
  const step =
    route.params && 'goBackToInitialConfigurationStep' in route.params
      ? route.params.goBackToInitialConfigurationStep
      : undefined;
  const isFrozen = useSelector(getAccount)?.isInsufficientFunds ?? false;
  const [tab, setTab] = useState<number>(route.params?.tabIndex ?? 0);
  const [isNoticeShown, setIsNoticeShown] = useState(false);

  const goBack = () => {
    navigation.goBack();
    if (step) NavigationService.navigate(IScreensNames.InitialConfiguration, { step });
  };
  useAndroidBackButton(goBack);

  const checkFunds = useHandler(() => setIsNoticeShown(isFrozen));
  useEffect(() => navigation.addListener('focus', checkFunds), [navigation, checkFunds]);
  const closeNotice = () => {
    // It closes once, however its ways out report it.
    if (!isNoticeShown) return;
    setIsNoticeShown(false);
    navigation.goBack();
  };

  return (
    <Page title={texts.global.add} backButtonAction={goBack} scrolls={false}>
      <SwipeTabs
        initialPage={tab}
        onChangeTab={setTab}
        tabs={[
          {
            label: texts.employees.employee,
            render: () => <EmployeeForm navigation={navigation} onLeave={goBack} isInner />,
          },
          {
            label: texts.employees.group,
            render: () => (
              <GroupForm
                navigation={navigation}
                onLeave={goBack}
                onCreated={route.params?.onSubmit}
                isInner
                isShown={tab === GROUP_TAB && !isFrozen}
              />
            ),
          },
        ]}
      />
      <NoticeDialog type="blockEdit" isVisible={isNoticeShown} onRequestClose={closeNotice} />
    </Page>
  );
}
