import { EmployeeForm } from '@/blocks/EmployeeForm';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { useFirstStep } from '@/navigation/useFirstStep';
import { InitialConfigurationSteps } from '@/texts/enums/firstSteps';

/** The employee's form on a page of its own. */
export function AddEmployee({ navigation, route: { params } }: ScreenProps<'AddEmployee'>) {
  const leave = useFirstStep(navigation, params, InitialConfigurationSteps.step1);
  return <EmployeeForm navigation={navigation} params={params} onLeave={leave} />;
}
