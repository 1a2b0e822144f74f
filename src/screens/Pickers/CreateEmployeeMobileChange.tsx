/*
 * Offers the devices for a new employee through MobileChange and hands the chosen one to
 * setDevice. A device that needs a SIP account is confirmed in a prompt first.
 */
import { EAlert, IButtonType, VeltoAlertManager } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import texts from '@/texts/catalogue';
import { EDialAlgorithmForCreateEmployee } from '@/texts/enums/dialAlgorithms';
import { deviceForCreateEmployeeList, type NewEmployeeDevice } from '@/texts/enums/dialOptions';
import { MobileChange } from './MobileChange';
import { useHandBack } from './useHandBack';

const { ip, autoCreateSIP } = texts.employees.newEmployee.device;
/**
 * These two types count as ringing several phones. MobileChange stops them without the extended
 * plan before choose is called, so the SIP prompt appears only for a device that the plan allows.
 */
const { all, allSeries } = EDialAlgorithmForCreateEmployee;

/** Chooses where a new employee receives calls. */
export function CreateEmployeeMobileChange(props: ScreenProps<'CreateEmployeeMobileChange'>) {
  const { activeDevice, setDevice } = props.route.params;
  const handBack = useHandBack(props.navigation);

  // The handover is wrapped in confirm so that it can run at once or from the OK button. Cancel
  // has no handler of its own: setDevice is not called.
  const choose = (device: NewEmployeeDevice) => {
    const confirm = () => handBack(() => setDevice(device));
    if (!device.needCreateSip) return confirm();
    VeltoAlertManager.addAlert({
      id: EAlert.prompt,
      title: ip,
      content: autoCreateSIP,
      buttons: [
        { title: texts.global.ok, onPress: confirm },
        { title: texts.global.cancel, type: IButtonType.empty },
      ],
    });
  };

  return (
    <MobileChange
      devices={deviceForCreateEmployeeList}
      activeDevice={activeDevice}
      ringsSeveral={({ type }) => type === all || type === allSeries}
      onChoose={choose}
    />
  );
}
