/*
 * Lets the user pick which option rings and hands the choice to the screen that opened the picker.
 * The rows come from `receiveCallArray`, narrowed and annotated by `getOptions` when the store
 * reports a one-group plan. A `note` on a row is what turns a tap into the upsale alert; a row
 * without one is marked, reported through `params.onSubmit` and closes the screen by way of
 * `useHandBack`.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { ExtendedPlanAlert } from '@/blocks/UpSale';
import { Page } from '@/components';
import { OkIcon } from '@/components/icons';
import { EGeneralColors } from '@/components/theme';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { Device } from '@/services/Device';
import { hasOneGroupPlan } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IReceiveCallCodes } from '@/texts/enums/dialAlgorithms';
import { receiveCallArray, receiveCallItemDefault } from '@/texts/enums/dialOptions';
import { OptionCard, RoundCheckbox } from './OptionCard';
import { useHandBack } from './useHandBack';

const { title, upSaleText, upSaleDescription } = texts.group.receiveCall;

/** With the one-group plan only the main numbers ring. */
const getOptions = (isOneGroupPlan: boolean) =>
  isOneGroupPlan
    ? receiveCallArray
        .filter(({ code }) => code !== IReceiveCallCodes.member_card_option)
        .map((option) => (option === receiveCallItemDefault ? option : { ...option, note: upSaleText }))
    : receiveCallArray;

/**
 * On iOS an unselected row yields `false`, which React renders as nothing; elsewhere the checkbox
 * is rendered for both states.
 */
const renderMark = (isSelected: boolean) =>
  Device.isIOS ? (
    isSelected && <OkIcon fill={EGeneralColors.primary} />
  ) : (
    <RoundCheckbox selected={isSelected} />
  );

/** Chooses which numbers of a member ring when a call reaches him through the group. */
export function ReceiveCall({ navigation, route: { params } }: ScreenProps<'ReceiveCall'>) {
  const isOneGroupPlan = useSelector(hasOneGroupPlan);
  // Read from the route on the first render only; after that the taps decide.
  const [selectedCode, setSelectedCode] = useState(params.receiveCall?.code ?? receiveCallItemDefault.code);
  const [alertText, setAlertText] = useState<string>();
  const handBack = useHandBack(navigation);

  return (
    <Page title={title}>
      <OptionCard
        options={getOptions(isOneGroupPlan)}
        selectedCode={selectedCode}
        rowHeight={60}
        renderMark={renderMark}
        onChoose={(option) => {
          // The test is for the key, not its text, so an annotated row can't be chosen. It leaves
          // before `handBack`, which stays unused for a later valid choice.
          if ('note' in option) return setAlertText(upSaleDescription(option.title));
          setSelectedCode(option.code);
          handBack(() => params.onSubmit(option));
        }}
      />
      <ExtendedPlanAlert description={alertText} onClose={() => setAlertText(undefined)} />
    </Page>
  );
}
