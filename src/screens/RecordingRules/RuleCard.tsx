/*
 * Draws one recording rule as a card with a head that is always there and details that appear only
 * while it is open. The card keeps no state: whether it is open and whether the rule is active
 * come from the parent, and presses go back through callbacks. Which details appear depends on the
 * fields that the rule has filled in, and the directions are turned from flags into text by the
 * helpers in `directions`.
 */
import { StyleSheet, View } from 'react-native';
import { Pressable, VeltoImage, VeltoSwitch } from '@/components';
import { TImage } from '@/components/images';
import {
  EFontWeight,
  EGeneralColors,
  ETabBarColors,
  ETextColors,
  EViewColors,
  StylesHelper,
  textStyles,
} from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { CallRecRule, Member } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { getPhoneNumberFormatted } from '@/texts/format';
import { fromFlags, getRecordDirectionsValue } from './directions';
import { findDevice } from './rules';

const { callRecordSettings } = texts.dashboard.settings;

interface RuleCardProps {
  rule: CallRecRule;
  /**
   * Already resolved by the parent; it is both the visible title and the label of the switch for
   * screen readers.
   */
  name: string;
  /**
   * Needed only to look up the number that an employee's rule is limited to.
   */
  employees: readonly Member[];
  /**
   * Owned by the parent, so a press on the head changes nothing until a new value comes in.
   */
  isOpen: boolean;
  onToggle: () => void;
  /**
   * Gets no new value: the switch shows `rule.active`, and the parent works out the change from
   * the rule itself.
   */
  onSwitch: () => void;
  onDelete: () => void;
  onEdit: () => void;
}

/**
 * Reads `styles`, which is declared at the end of the module. That works because the body runs
 * only at render, after the module has been evaluated.
 */
const Detail = ({ icon, title, value }: { icon: TImage; title: string; value: string }) => (
  <View style={styles.detail}>
    <VeltoImage name={icon} tintColor={ETabBarColors.iconInactive} style={styles.icon} />
    <View style={styles.texts}>
      <VeltoText style={styles.caption}>{title}</VeltoText>
      <VeltoText numberOfLines={1} style={styles.value}>
        {value}
      </VeltoText>
    </View>
  </View>
);

/**
 * Two of these share the bottom row in equal halves through `flex: 1`. The colour is passed in, as
 * the shared text style sets none.
 */
const Action = ({ title, color, onPress }: { title: string; color: string; onPress: () => void }) => (
  <Pressable onPress={onPress} style={styles.action}>
    <VeltoText style={[styles.actionText, { color }]}>{title}</VeltoText>
  </Pressable>
);

/**
 * A rule without a number id covers all of the employee's numbers. With an id, the number is
 * looked up and formatted; if the employee no longer has it, the text is "not chosen", so the card
 * doesn't claim that all numbers are recorded.
 */
function describeDevice(rule: CallRecRule, employees: readonly Member[]) {
  if (!rule.member_number_id) return callRecordSettings.communicationMethodAll;
  return getPhoneNumberFormatted(findDevice(rule, employees)?.number) || texts.global.notChosen;
}

/** One rule: whom it records, switched at once, and its details with what can be done to it. */
export function RuleCard(props: RuleCardProps) {
  const { rule, name, employees, isOpen } = props;
  // Empty when no flag is set, and then the line of directions is left out.
  const directions = fromFlags(rule);
  // The switch stands beside the pressable title, not inside it, so switching a rule doesn't also
  // open the card. The check of `member_id` goes through Boolean because a bare 0 would be
  // rendered as text outside a text component, which React Native doesn't allow. A rule for an
  // outside number has neither a group type nor a member, so its details are just the directions
  // and the two actions.
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Pressable aria-expanded={isOpen} onPress={props.onToggle} style={styles.title}>
          <VeltoImage
            name={TImage.dropdown}
            tintColor={ETabBarColors.iconInactive}
            style={[styles.icon, isOpen && styles.turned]}
          />
          <VeltoText numberOfLines={1} style={styles.name}>
            {name}
          </VeltoText>
        </Pressable>
        <VeltoSwitch accessibilityLabel={name} value={rule.active} onValueChange={props.onSwitch} />
      </View>
      {isOpen && (
        <>
          {rule.group_recording_type && (
            <Detail
              icon={TImage.call}
              title={callRecordSettings.callRecordType}
              value={callRecordSettings.callRecordTypes[rule.group_recording_type]}
            />
          )}
          {Boolean(rule.member_id) && (
            <Detail
              icon={TImage.call}
              title={callRecordSettings.communicationMethod}
              value={describeDevice(rule, employees)}
            />
          )}
          {directions.length > 0 && (
            <Detail
              icon={TImage.ic_directions}
              title={callRecordSettings.callDirections}
              value={getRecordDirectionsValue(directions)}
            />
          )}
          <View style={styles.actions}>
            <Action title={texts.global.remove} color={ETextColors.danger} onPress={props.onDelete} />
            <View style={styles.separator} />
            <Action title={texts.global.rule} color={ETextColors.link} onPress={props.onEdit} />
          </View>
        </>
      )}
    </View>
  );
}

/**
 * The title and the detail rows share the same left edge: 9 of padding, 24 of icon and 16 of gap
 * put the text at 49 in both. Change these numbers together, or the details no longer line up with
 * the name.
 */
const styles = StyleSheet.create({
  card: StylesHelper.whiteCard,
  head: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 52, paddingRight: 16 },
  title: {
    flexDirection: 'row',
    flex: 1,
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: 16,
    paddingLeft: 9,
  },
  icon: { width: 24, height: 24 },
  turned: { transform: [{ rotate: '180deg' }] },
  name: { ...textStyles.row, flexShrink: 1, fontWeight: EFontWeight.bold },
  detail: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 56, paddingLeft: 9 },
  texts: {
    flex: 1,
    alignSelf: 'stretch',
    justifyContent: 'center',
    gap: 2,
    paddingRight: 16,
    borderTopWidth: 1,
    borderColor: EViewColors.lightBorder,
  },
  caption: { fontSize: 13, lineHeight: 16, color: EGeneralColors.secondary },
  value: textStyles.row,
  actions: {
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: 1,
    borderColor: EViewColors.lightBorder,
  },
  action: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 48 },
  actionText: { fontSize: 15, lineHeight: 20 },
  separator: { width: 1, height: 24, backgroundColor: EViewColors.border },
});
