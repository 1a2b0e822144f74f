import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { FullScreenNotification } from '@/blocks/AccountNotice';
import { EmployeeForm } from '@/blocks/EmployeeForm';
import { Page } from '@/components';
import { useAndroidBackButton, useHandler } from '@/components/hooks';
import { NavigationService } from '@/navigation/NavigationService';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { getAccount } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';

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
  const [isNoticeShown, setIsNoticeShown] = useState(false);

  const goBack = () => {
    navigation.goBack();
    if (step) NavigationService.navigate(IScreensNames.InitialConfiguration, { step });
  };
  useAndroidBackButton(() => {
    goBack();
    return true;
  });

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
      <EmployeeForm navigation={navigation} params={{ goBackToInitialConfigurationStep: step }} isInner />
      <FullScreenNotification
        type="blockEdit"
        isModal
        transparent
        headerHide
        isVisible={isNoticeShown}
        onRequestClose={closeNotice}
      />
    </Page>
  );
}
