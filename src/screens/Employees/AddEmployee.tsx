import { EmployeeForm } from '@/blocks/EmployeeForm';
import type { ScreenProps } from '@/navigation/screenNavigation';

/** The employee's form on a page of its own. */
export const AddEmployee = ({ navigation, route }: ScreenProps<'AddEmployee'>) => (
  <EmployeeForm navigation={navigation} params={route.params} />
);
