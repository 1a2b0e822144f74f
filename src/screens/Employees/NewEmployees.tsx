/*
 * Holds the forms for a new employee and a new group in two tabs, and decides where the user goes
 * afterwards. Each form reports whether it has a draft, and leaving by the back button goes
 * through useLeaving with that knowledge. A group created during the first steps leads on to
 * `fill`, which sees to its members; other ways out end in goBack. On focus a notice appears if
 * the account lacks funds and nothing has been typed.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { NoticeDialog } from '@/blocks/AccountNotice';
import { EmployeeForm } from '@/blocks/EmployeeForm';
import { GroupForm } from '@/blocks/GroupForm';
import { Page, SwipeTabs, useLeaving } from '@/components';
import { useHandler } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { useFirstStep } from '@/navigation/useFirstStep';
import { getAccount } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { InitialConfigurationSteps } from '@/texts/enums/firstSteps';
import { useFirstMembers } from './useFirstMembers';

/**
 * The place of the group form in the tabs below; it has to change along with their order.
 */
const GROUP_TAB = 1;

/** Creates whatever is missing: an employee or a group. */
export function NewEmployees({
  navigation,
  route,
}: ScreenProps<'NewEmployees' | 'NewEmployeesSwipeDisabled'>) {
  const { params } = route;
  // Set only when the route carries the step to return to, so `task` also tells whether the page
  // is part of the first steps.
  const task = params && 'goBackToInitialConfigurationStep' in params ? params : undefined;
  const leave = useFirstStep(navigation, task, InitialConfigurationSteps.step2);
  const { fill, isFilling } = useFirstMembers(navigation, () => leave(true));
  // While the account isn't known it counts as paid for.
  const isFrozen = useSelector(getAccount)?.isInsufficientFunds ?? false;
  const [tab, setTab] = useState<number>(params?.tabIndex ?? 0);
  const [isNoticeShown, setIsNoticeShown] = useState(false);

  // Leaves without looking at drafts, unlike leaveForms. During a fill it passes true, the same as
  // when the fill itself goes on.
  const goBack = () => leave(isFilling);
  const [hasNewEmployee, setHasNewEmployee] = useState(false);
  const [hasNewGroup, setHasNewGroup] = useState(false);
  const leaveForms = useLeaving({ hasChanged: hasNewEmployee || hasNewGroup, onLeave: goBack });

  // Its ways out would take along what has been typed by now.
  const checkFunds = useHandler(() => setIsNoticeShown(isFrozen && !hasNewEmployee && !hasNewGroup));
  // addListener returns its own unsubscribe function, which the effect passes on as its cleanup.
  useEffect(() => navigation.addListener('focus', checkFunds), [navigation, checkFunds]);
  const closeNotice = () => {
    // It closes once, however its ways out report it.
    if (!isNoticeShown) return;
    setIsNoticeShown(false);
    goBack();
  };

  return (
    <Page title={texts.global.add} backButtonAction={leaveForms} scrolls={false} isBusy={isFilling}>
      <SwipeTabs
        initialPage={tab}
        onChangeTab={setTab}
        tabs={[
          {
            label: texts.employees.employee,
            render: () => (
              <EmployeeForm navigation={navigation} onDraft={setHasNewEmployee} onLeave={goBack} isInner />
            ),
          },
          {
            label: texts.employees.group,
            render: () => (
              <GroupForm
                navigation={navigation}
                onDraft={setHasNewGroup}
                onBack={leaveForms}
                onLeave={(isCreated) => (task && isCreated ? fill(task) : goBack())}
                onCreated={params?.onSubmit}
                isInner
                isShown={tab === GROUP_TAB && !isFrozen}
              />
            ),
          },
        ]}
      />
      {/* Once the account is paid for, the form below can be used. */}
      <NoticeDialog type="blockEdit" isVisible={isNoticeShown && isFrozen} onRequestClose={closeNotice} />
    </Page>
  );
}
