/*
 * Offers the two kinds of calls as checkboxes in a bottom sheet that its parent opens through the
 * ref. The choice belongs to the parent: a press reports both values, and the marks follow once
 * the new props arrive.
 */
import type { RefObject } from 'react';
import { EAlert, useSheetId, VeltoBottomSheet, type VeltoBottomSheetHandle } from '@/components';
import { OkIcon } from '@/components/icons';
import { EGeneralColors } from '@/components/theme';
import texts from '@/texts/catalogue';
import { SheetRow } from './SheetRow';

const { calls, callTypes } = texts.autoAttendant;

interface Calls {
  incoming: boolean;
  internal: boolean;
}

interface CallsSheetProps extends Calls {
  ref: RefObject<VeltoBottomSheetHandle | null>;
  /**
   * At least one of the two values is true. If just incoming is on and gets pressed, it goes off
   * and internal becomes false || true, so internal goes on in its place.
   */
  onChange: (calls: Calls) => void;
}

/** Which calls a rule is for: always some. */
export function CallsSheet({ ref, incoming, internal, onChange }: CallsSheetProps) {
  // The mark is visual, so the role and the checked state tell screen readers the same.
  const renderRow = (text: string, isOn: boolean, toggle: () => void) => (
    <SheetRow
      text={text}
      accessibilityRole="checkbox"
      aria-checked={isOn}
      onPress={toggle}
      mark={isOn && <OkIcon fill={EGeneralColors.primary} />}
    />
  );
  return (
    <VeltoBottomSheet
      ref={ref}
      bottomSheetId={useSheetId(EAlert.attendantCalls)}
      title={calls}
      isPullButtonEnabled
      onSubmit={null}
      onClose={() => ref.current?.setVisible(false)}
    >
      {renderRow(callTypes.incoming, incoming, () =>
        onChange({ incoming: !incoming, internal: internal || incoming }),
      )}
      {renderRow(callTypes.internal, internal, () =>
        onChange({ internal: !internal, incoming: incoming || internal }),
      )}
    </VeltoBottomSheet>
  );
}
