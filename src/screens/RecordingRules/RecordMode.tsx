/*
 * Offers the recording modes in a sheet and shows the current one with its icon. The rule mode
 * stays in the list when the plan lacks it, with a note, and tapping it leads to the plan offer
 * instead of a change. The choice itself is kept by the parent, which passes it back as
 * `recordMode`.
 */
import { TImage } from '@/components/images';
import { ECallRecordModeType } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { FieldGroup } from './FieldGroup';
import { SheetField } from './SheetField';

const { mode, modeTypes, nothingRecorded, upSaleTypes } = texts.dashboard.settings.callRecordSettings;

const icons = {
  [ECallRecordModeType.manual]: TImage.ic_no_call_records,
  [ECallRecordModeType.all]: TImage.ic_call_records,
  [ECallRecordModeType.rule]: TImage.ic_rules_call_records,
};

interface RecordModeProps {
  recordMode: ECallRecordModeType;
  hasRules: boolean;
  /** As far as rules say. */
  isNobodyRecorded: boolean;
  setRecordMode: (mode: ECallRecordModeType) => void;
  /** Says that rules need the extended plan. */
  onNeedExtendedATC: () => void;
}

/** Whether everything is recorded, nothing, or what rules say. */
export const RecordMode = ({
  recordMode,
  hasRules,
  isNobodyRecorded,
  setRecordMode,
  onNeedExtendedATC,
}: RecordModeProps) => (
  <FieldGroup title={mode}>
    <SheetField
      icon={icons[recordMode]}
      title={mode}
      value={modeTypes[recordMode]}
      descriptionText={
        recordMode === ECallRecordModeType.rule && isNobodyRecorded ? nothingRecorded : undefined
      }
      closeText={texts.global.cancel}
      warningText={upSaleTypes.upSaleNeedExtend}
      getRows={(close) =>
        Object.values(ECallRecordModeType).map((each) => {
          // Concerns the rule mode alone; the others can be chosen on whatever plan.
          const isMissing = each === ECallRecordModeType.rule && !hasRules;
          return {
            title: modeTypes[each],
            description: isMissing ? upSaleTypes.upSaleNeedExtend : undefined,
            icon: each === recordMode && 'check',
            onPress: () => {
              // The sheet closes first in both cases, so the plan offer doesn't have to appear
              // while it is open. The mode then stays as it was.
              close();
              if (isMissing) onNeedExtendedATC();
              else setRecordMode(each);
            },
          };
        })
      }
    />
  </FieldGroup>
);
