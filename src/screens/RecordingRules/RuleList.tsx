/*
 * Lists the recording rules as cards and asks for confirmation before one is deleted. Names are
 * resolved from the employees and groups in the store, while the rules and what happens to them
 * belong to the parent. One sheet serves all the cards: a press on delete remembers the rule and
 * opens the sheet, and only its remove button calls deleteRule.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { IOSPickerAlertWrapper } from '@/components';
import { EGeneralColors } from '@/components/theme';
import type { CallRecRule } from '@/server/operations/models';
import { getEmployees, getGroups } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { RuleCard } from './RuleCard';
import { getDeleteHeader, getRuleName } from './rules';

interface RuleListProps {
  rules: readonly CallRecRule[];
  switchRule: (rule: CallRecRule) => void;
  deleteRule: (rule: CallRecRule) => void;
  editRule: (rule: CallRecRule) => void;
}

/** The rules as cards. Nobody deletes one without being asked. */
export function RuleList({ rules, switchRule, deleteRule, editRule }: RuleListProps) {
  const employees = useSelector(getEmployees);
  const groups = useSelector(getGroups);
  // Ids of the open cards; several can be open at once. Ids rather than positions, so a card stays
  // open when new rules are put before it.
  const [openedRules, setOpenedRules] = useState<readonly (number | undefined)[]>([]);
  // Kept apart from `isAsking` and not cleared on closing, so the sheet stays mounted with its
  // header while it goes away.
  const [doomed, setDoomed] = useState<CallRecRule>();
  const [isAsking, setIsAsking] = useState(false);
  const closeSheet = () => setIsAsking(false);

  return (
    <>
      {rules.map((rule) => {
        const name = getRuleName(rule, { groups, employees });
        const isOpen = openedRules.includes(rule.id);
        // A rule whose employee or group is gone has no name and isn't shown. One without an id
        // would have no key.
        if (!name || !rule.id) return null;
        return (
          <RuleCard
            key={rule.id}
            {...{ rule, name, employees, isOpen }}
            onToggle={() =>
              setOpenedRules((opened) =>
                isOpen ? opened.filter((id) => id !== rule.id) : [...opened, rule.id],
              )
            }
            onSwitch={() => switchRule(rule)}
            onDelete={() => {
              // The rule is set together with the flag, so the sheet opens with the header of this
              // rule and not of the one asked about before.
              setDoomed(rule);
              setIsAsking(true);
            }}
            onEdit={() => editRule(rule)}
          />
        );
      })}
      {doomed && (
        <IOSPickerAlertWrapper
          newStyle
          isVisible={isAsking}
          header={getDeleteHeader(doomed, { groups, employees })}
          buttons={[
            {
              title: texts.global.remove,
              noIcon: true,
              titleStyle: styles.remove,
              onPress: () => {
                closeSheet();
                deleteRule(doomed);
              },
            },
          ]}
          lastButtonText={texts.global.cancel}
          lastButtonPress={closeSheet}
          onClose={closeSheet}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ remove: { textAlign: 'center', color: EGeneralColors.error } });
