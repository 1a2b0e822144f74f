/*
 * Shows the given devices as a single choice and holds back those that the plan does not cover.
 * The same test puts a note on such a row and turns its tap into an alert; other taps go to
 * onChoose. What happens next, such as closing the page, is up to the caller.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { ExtendedPlanAlert } from '@/blocks/UpSale';
import { ChoiceList, Page } from '@/components';
import { hasExtendedPlan } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';

const { mobileChange, upSale, newEmployee } = texts.employees;

interface MobileChangeProps<Device> {
  devices: readonly Device[];
  activeDevice?: Device;
  /** Several phones at once or in turn need the extended plan. */
  ringsSeveral: (device: Device) => boolean;
  /**
   * Gets the caller's own object out of devices, with whatever fields it has beyond type and
   * title.
   */
  onChoose: (device: Device) => void;
}

/** The ways in which an employee can receive calls. A tap moves no mark: the choice closes the page. */
export function MobileChange<Device extends { type: string; title: string }>({
  devices,
  activeDevice,
  ringsSeveral,
  onChoose,
}: MobileChangeProps<Device>) {
  const isExtended = useSelector(hasExtendedPlan);
  // Undefined while there is nothing to explain. Closing the alert sets it back, so a second tap
  // on the same row can bring the alert up again.
  const [alertText, setAlertText] = useState<string>();
  const needsPlan = (device: Device) => !isExtended && ringsSeveral(device);

  // The list reports only an id, which is the device's type, so types have to be unique within
  // devices.
  const choose = (chosenType: unknown) => {
    const device = devices.find(({ type }) => type === chosenType);
    if (!device) return;
    if (needsPlan(device)) setAlertText(upSale.chooseDevice);
    else onChoose(device);
  };

  return (
    <Page title={mobileChange} scrolls={false}>
      <ChoiceList
        items={devices.map((device) => ({
          id: device.type,
          text: device.title,
          note: needsPlan(device) && newEmployee.device.upSaleText,
        }))}
        selected={activeDevice ? [activeDevice.type] : []}
        onChange={([type]) => choose(type)}
      />
      <ExtendedPlanAlert description={alertText} onClose={() => setAlertText(undefined)} />
    </Page>
  );
}
