/*
 * Offers a phone or a SIP number and opens the screen where it is typed. That screen gets a
 * callback which adds the number to the employee's list.
 */
import { MenuGroup, Page } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import texts from '@/texts/catalogue';
import { EProtocol } from '@/texts/enums/dialAlgorithms';

const { memberNumbers, editEmployee } = texts.employees;
const USUAL_WAIT = 120;

/** Asks which kind of number an employee gets. */
export function AddNumber({ navigation, route }: ScreenProps<'AddNumber'>) {
  const { member, changeMemberProperties } = route.params;
  // Takes the protocol when a row is pressed and the number later, from the next screen.
  const createNumber = (protocol: EProtocol) => (number: string) => {
    const numbers = member.numbers ?? [];
    const added = { id: '', number, protocol, is_active: true, wait_time: USUAL_WAIT };
    // Places count from 1, so after two numbers the new one is third. The list is copied, which
    // leaves the one in the route params unchanged.
    changeMemberProperties('numbers')([...numbers, { ...added, order: numbers.length + 1 }]);
    // Closes the screen that was typed into, too.
    navigation.goBack();
  };
  return (
    <Page title={editEmployee.add}>
      <MenuGroup
        rows={[
          {
            text: memberNumbers.phone,
            onPress: () =>
              navigation.navigate('AddPhone', { createNumber: createNumber(EProtocol.PROTOCOL_PHONE) }),
          },
          {
            text: memberNumbers.sip,
            onPress: () =>
              navigation.navigate('AddSIP', { createNumber: createNumber(EProtocol.PROTOCOL_SIP) }),
          },
        ]}
      />
    </Page>
  );
}
