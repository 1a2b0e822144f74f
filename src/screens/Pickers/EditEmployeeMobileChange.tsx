import { useState } from 'react';
import { ExtendedPlanAlert } from '@/blocks/UpSale';
import { ChoiceList, Page } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { hasExtendedPlan } from '@/store/product/UpSaleService';
import texts from '@/texts/catalogue';
import { EDialAlgorithm } from '@/texts/enums/dialAlgorithms';
import { deviceList, type EmployeeDevice } from '@/texts/enums/dialOptions';
import { useHandBack } from './useHandBack';

/** Chooses which numbers of an employee ring. */
export function EditEmployeeMobileChange({
  navigation,
  route: { params },
}: ScreenProps<'EditEmployeeMobileChange'>) {
  const { activeDevice, setDevice } = params;
  const handBack = useHandBack(navigation);
  const [isExtended] = useState(hasExtendedPlan);
  const [alertText, setAlertText] = useState<string>();
  const needsPlan = ({ type }: EmployeeDevice) => type !== EDialAlgorithm.DEFAULT_NUMBER && !isExtended;

  const choose = (chosenType: unknown) => {
    const device = deviceList.find(({ type }) => type === chosenType);
    if (!device) return;
    if (needsPlan(device)) setAlertText(texts.employees.upSale.chooseDevice);
    else handBack(() => setDevice(device));
  };

  return (
    <Page title={texts.employees.mobileChange} scrolls={false}>
      <ChoiceList
        items={deviceList.map((device) => ({
          id: device.type,
          text: device.title,
          note: needsPlan(device) && texts.employees.newEmployee.device.upSaleText,
        }))}
        selected={activeDevice ? [activeDevice.type] : []}
        onChange={([type]) => choose(type)}
      />
      <ExtendedPlanAlert description={alertText} onClose={() => setAlertText(undefined)} />
    </Page>
  );
}
