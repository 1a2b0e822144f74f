/*
 * Renders the rules section according to the recording mode: nothing for manual, directions and
 * exceptions when all calls are recorded, and otherwise a button that adds a rule. The button
 * opens a sheet of rule kinds, and the chosen kind goes to the parent through onAddRule. The only
 * state kept here is whether that sheet is open.
 */
import { useState } from 'react';
import { IButtonType, IOSPickerAlertWrapper, VeltoButton } from '@/components';
import { TImage } from '@/components/images';
import { ECallRecordModeType, type Member } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { DirectionsField } from './DirectionsField';
import type { Direction } from './directions';
import { FieldGroup } from './FieldGroup';
import type { RuleType } from './rules';
import { SettingField } from './SettingField';
import type { RecordingForm } from './settingsForm';

const { addRule, exceptions, rules, ruleType } = texts.dashboard.settings.callRecordSettings;
/**
 * The order of the rows in the sheet; each kind is also the key of its title in `ruleType`.
 */
const kinds: readonly RuleType[] = ['employee', 'group', 'number'];

interface RecordRulesProps {
  form: RecordingForm;
  recordExceptions: readonly Member[];
  /**
   * Takes a function from the old directions to the new ones, so the parent can apply it to its
   * current value.
   */
  setRecordDirections: (change: (chosen: readonly Direction[]) => readonly Direction[]) => void;
  onPressExceptions: () => void;
  onAddRule: (kind: RuleType) => void;
}

/** What is recorded when everything is, or the way to a new rule. */
export function RecordRules(props: RecordRulesProps) {
  const { form, recordExceptions, setRecordDirections, onPressExceptions, onAddRule } = props;
  // Must stay above the early returns: the mode can change between renders, and React needs the
  // same hooks in the same order.
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const closeSheet = () => setIsSheetOpen(false);

  if (form.mode === ECallRecordModeType.manual) return null;
  if (form.mode === ECallRecordModeType.all) {
    // With no exceptions the joined names are an empty string, so the field falls back to the "not
    // chosen" text.
    return (
      <FieldGroup title={rules}>
        <DirectionsField directions={form.directions} onChange={setRecordDirections} />
        <SettingField
          icon={TImage.user}
          title={exceptions}
          value={recordExceptions.map(({ name }) => name).join(', ') || texts.global.notChosen}
          count={recordExceptions.length}
          numberOfLines={1}
          onPress={onPressExceptions}
        />
      </FieldGroup>
    );
  }
  return (
    <FieldGroup title={rules}>
      <VeltoButton type={IButtonType.empty} title={addRule} onPress={() => setIsSheetOpen(true)} />
      <IOSPickerAlertWrapper
        newStyle
        isVisible={isSheetOpen}
        header={addRule}
        buttons={kinds.map((kind) => ({
          title: ruleType[kind],
          noIcon: true,
          onPress: () => {
            // Closed before the parent is told, or the sheet would still be open when the user
            // comes back to this section.
            closeSheet();
            onAddRule(kind);
          },
        }))}
        lastButtonText={texts.global.cancel}
        lastButtonPress={closeSheet}
        onClose={closeSheet}
      />
    </FieldGroup>
  );
}
