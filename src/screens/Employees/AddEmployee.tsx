import { EmployeeForm } from '@/blocks/EmployeeForm';
import { NavigationService } from '@/navigation/NavigationService';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { IScreensNames } from '@/texts/enumIndex';
import { InitialConfigurationSteps } from '@/texts/enums/firstSteps';

/** The employee's form on a page of its own. */
export function AddEmployee({ navigation, route: { params } }: ScreenProps<'AddEmployee'>) {
  const nextStep = params?.goBackToInitialConfigurationStep;
  const leave = (isCreated: boolean) => {
    navigation.goBack();
    if (!nextStep) return;
    const step = isCreated ? nextStep : InitialConfigurationSteps.step1;
    NavigationService.navigate(IScreensNames.InitialConfiguration, { step });
  };
  return <EmployeeForm navigation={navigation} params={params} onLeave={leave} />;
}
