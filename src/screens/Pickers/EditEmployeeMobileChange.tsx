/*
 * Offers the devices of an existing employee through MobileChange and hands the tapped one
 * straight to setDevice, with no prompt between. Each type except DEFAULT_NUMBER counts as ringing
 * several phones and so needs the extended plan.
 */
import type { ScreenProps } from '@/navigation/screenNavigation';
import { EDialAlgorithm } from '@/texts/enums/dialAlgorithms';
import { deviceList } from '@/texts/enums/dialOptions';
import { MobileChange } from './MobileChange';
import { useHandBack } from './useHandBack';

/** Chooses which numbers of an employee ring. */
export function EditEmployeeMobileChange(props: ScreenProps<'EditEmployeeMobileChange'>) {
  const { activeDevice, setDevice } = props.route.params;
  const handBack = useHandBack(props.navigation);
  return (
    <MobileChange
      devices={deviceList}
      activeDevice={activeDevice}
      ringsSeveral={({ type }) => type !== EDialAlgorithm.DEFAULT_NUMBER}
      onChoose={(device) => handBack(() => setDevice(device))}
    />
  );
}
