import { useState } from 'react';
import { ExtendedPlanAlert } from '@/blocks/UpSale';
import { ChoiceList, EAlert, IButtonType, Page, VeltoAlertManager } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { hasExtendedPlan } from '@/store/product/UpSaleService';
import texts from '@/texts/catalogue';
import { deviceForCreateEmployeeList, type NewEmployeeDevice } from '@/texts/enums/dialOptions';
import { useHandBack } from './useHandBack';

const { device: deviceTexts } = texts.employees.newEmployee;

const ringsSeveral = ({ type }: NewEmployeeDevice) => type === 'all' || type === 'allSeries';

/** Chooses where a new employee receives calls. */
export function CreateEmployeeMobileChange(props: ScreenProps<'CreateEmployeeMobileChange'>) {
  const { navigation, route } = props;
  const { activeDevice, setDevice } = route.params;
  const handBack = useHandBack(navigation);
  const [isExtended] = useState(hasExtendedPlan);
  const [alertText, setAlertText] = useState<string>();
  const needsPlan = (device: NewEmployeeDevice) => ringsSeveral(device) && !isExtended;

  const choose = (chosenType: unknown) => {
    const device = deviceForCreateEmployeeList.find(({ type }) => type === chosenType);
    if (!device) return;
    const confirm = () => handBack(() => setDevice(device));
    if (needsPlan(device)) setAlertText(texts.employees.upSale.chooseDevice);
    else if (!device.needCreateSip) confirm();
    else {
      VeltoAlertManager.addAlert({
        id: EAlert.prompt,
        title: deviceTexts.ip,
        content: deviceTexts.autoCreateSIP,
        buttons: [
          { title: texts.global.ok, onPress: confirm },
          { title: texts.global.cancel, type: IButtonType.empty },
        ],
      });
    }
  };

  return (
    <Page title={texts.employees.mobileChange} scrolls={false}>
      <ChoiceList
        items={deviceForCreateEmployeeList.map((device) => ({
          id: device.type,
          text: device.title,
          note: needsPlan(device) && deviceTexts.upSaleText,
        }))}
        selected={activeDevice ? [activeDevice.type] : []}
        onChange={([type]) => choose(type)}
      />
      <ExtendedPlanAlert description={alertText} onClose={() => setAlertText(undefined)} />
    </Page>
  );
}
