/*
 * Offers the actions of a rule in a bottom sheet, with one row for each value of the enum, in the
 * enum's order. The parent owns the ref through which the sheet is shown or hidden. A press on a
 * row hides the sheet and then hands the action to onChoose.
 */
import type { RefObject } from 'react';
import { EAlert, useSheetId, VeltoBottomSheet, type VeltoBottomSheetHandle } from '@/components';
import { ChevronIcon } from '@/components/icons';
import { EAutoAttendantAction } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { SheetRow } from './SheetRow';

/**
 * The texts are looked up by action, so a new enum value needs an entry here too.
 */
const { actionTitle, actions } = texts.autoAttendant;

interface ActionSheetProps {
  ref: RefObject<VeltoBottomSheetHandle | null>;
  onChoose: (action: EAutoAttendantAction) => void;
}

/** What a rule can do with a call; all but the end of the call ask for more. */
export const ActionSheet = ({ ref, onChoose }: ActionSheetProps) => {
  // Does nothing while no sheet is attached to the ref.
  const close = () => ref.current?.setVisible(false);
  return (
    <VeltoBottomSheet
      ref={ref}
      bottomSheetId={useSheetId(EAlert.attendantActions)}
      title={actionTitle}
      isPullButtonEnabled
      onSubmit={null}
      onClose={close}
    >
      {Object.values(EAutoAttendantAction).map((action) => (
        <SheetRow
          key={action}
          text={actions[action]}
          onPress={() => {
            close();
            onChoose(action);
          }}
          mark={action !== EAutoAttendantAction.END_CALL && <ChevronIcon />}
        />
      ))}
    </VeltoBottomSheet>
  );
};
