/*
 * Draws the editor of one rule from props and passes each edit up as a function on the previous
 * rule, so the draft itself lives in the parent. Simple values are changed in place, calls and
 * action through bottom sheets, and the rest on other screens opened by the pickers. What is kept
 * here is the refs and whether a missing name has been refused. Saving goes through a check of the
 * name first, and then to the parent.
 */
import { useRef, useState } from 'react';
import { type ScrollView, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { getScheduleText } from '@/blocks/Timetable';
import {
  CardField,
  CardLink,
  CardNote,
  IButtonType,
  Page,
  PageScroll,
  SettingsGroup,
  type VeltoBottomSheetHandle,
  VeltoButton,
} from '@/components';
import { SwitchRow } from '@/components/switchRow';
import { EGeneralColors } from '@/components/theme';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { focusRefused } from '@/platform/typing/refusedField';
import {
  type AutoAttendantRule,
  EAutoAttendantAction,
  EAutoAttendantNotification,
} from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { useMelody } from '@/store/hooks/useMelody';
import { getGroupsList, isUnmanned } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { capitalize } from '@/texts/format';
import { ActionSheet } from './ActionSheet';
import { CallsSheet } from './CallsSheet';
import { getNotified } from './ruleChanges';
import { useActionChoice } from './useActionChoice';
import { useActionText } from './useActionText';
import { useRulePickers } from './useRulePickers';

const { autoAttendant, global } = texts;
const { ivrSchemeCreate } = texts.dashboard.settings;
const { SEND_SMS_EXT_NUMBER, SEND_EMAIL } = EAutoAttendantNotification;

interface AutoAttendantRuleViewProps {
  navigation: ScreenNavigation;
  rule: AutoAttendantRule;
  /**
   * Takes a function and not a finished rule, so that a change is laid over the latest draft
   * rather than over the one last rendered.
   */
  setRule: (toChanged: (rule: AutoAttendantRule) => AutoAttendantRule) => void;
  /** It has none since the user has emptied it. */
  isNameMissing: boolean;
  isNew: boolean;
  isBusy: boolean;
  onLeave: () => void;
  onSave: () => void;
  /**
   * Without it the button for removing isn't drawn.
   */
  onRemove?: () => void;
}

/**
 * Leaves out false and empty parts. With incoming off and internal on, just the internal name
 * remains, with no comma; with nothing left it gives an empty text, which lets the caller fall
 * back on another one.
 */
const join = (...names: (string | false)[]) => names.filter(Boolean).join(', ');

/** Reads like the rule itself: when, if, then. */
export function AutoAttendantRuleView(props: AutoAttendantRuleViewProps) {
  const { navigation, rule, setRule, isNameMissing, isNew, isBusy, onLeave, onSave, onRemove } = props;
  const { active, call_incoming, call_internal, voice_message_id, execute, schedule } = rule;
  const melody = useMelody(voice_message_id);
  const groups = useSelector(getGroupsList);
  // The groups come from the store, so the note appears or goes when they are read again while the
  // editor is open.
  const leadsToNobody =
    execute?.action === EAutoAttendantAction.REDIRECT_GROUP && isUnmanned(groups, execute.param);
  // Needed to bring the name field back into sight when saving is refused.
  const scroll = useRef<ScrollView>(null);
  const callsSheet = useRef<VeltoBottomSheetHandle>(null);
  const actionSheet = useRef<VeltoBottomSheetHandle>(null);
  // Kept apart from isNameMissing so that the user isn't told off while still typing: the mark
  // comes on leaving the field or on trying to save.
  const [isNameRefused, setIsNameRefused] = useState(false);
  // Replaces the given fields and leaves the others as they are. Two changes in a row both last,
  // since the second starts from the result of the first.
  const change = (changes: Partial<AutoAttendantRule>) => setRule((before) => ({ ...before, ...changes }));
  const pickers = useRulePickers(navigation, rule, setRule);
  const actionText = useActionText(execute);
  // The chosen action replaces execute as a whole, so no param of the former action is left
  // behind.
  const chooseAction = useActionChoice(navigation, execute, (next) => change({ execute: next }));

  // The switch changes just the draft. The event is reported at once, whether or not the rule is
  // saved afterwards.
  const toggleActive = (isOn: boolean) => {
    AnalyticsService.reportEvent(isOn ? TEvent.AS_Activation : TEvent.AS_Deactivation);
    change({ active: isOn });
  };
  // With a name present this hands over to the parent. Otherwise nothing is sent and the user is
  // led back to the field.
  const save = () => {
    if (!isNameMissing) return onSave();
    // This also opens the field for editing when the rule is off; without it the missing name
    // could not be filled in before switching the rule on.
    setIsNameRefused(true);
    focusRefused();
    // The field is at the top, while the button for saving can be pressed from further down.
    scroll.current?.scrollTo({ y: 0 });
  };

  // PageScroll does the scrolling because its ref is needed above, so the page's own is turned
  // off. The sheets stand outside it. While the rule is off, the switch, the timetable and the
  // removal still work, and the other fields are disabled, apart from a refused name. A wait_time
  // of 0 reads as no limit.
  return (
    <Page
      title={autoAttendant.rule}
      backButtonAction={onLeave}
      rightNavBarItem={{ title: isNew ? global.add : global.save, onPress: save }}
      isBusy={isBusy}
      scrolls={false}
    >
      <PageScroll ref={scroll}>
        <SettingsGroup>
          <SwitchRow
            text={autoAttendant.active}
            switcher={{ value: active, onValueChange: toggleActive }}
            style={styles.switch}
          />
          <CardField
            title={autoAttendant.ruleName}
            value={rule.name}
            onChangeText={(name) => change({ name })}
            onBlur={() => setIsNameRefused(isNameMissing)}
            disabled={!active && !isNameRefused}
            editable={active || isNameRefused}
            isWrong={isNameRefused}
            errorText={global.notEmptyMessage}
          />
        </SettingsGroup>
        <SettingsGroup title={ivrSchemeCreate.timetable}>
          <CardLink
            text={(schedule && getScheduleText(schedule)) || autoAttendant.anyTime}
            onPress={pickers.openTimetable}
          />
        </SettingsGroup>
        <SettingsGroup title={autoAttendant.if}>
          <CardField
            title={autoAttendant.calls}
            value={capitalize(
              join(call_incoming && autoAttendant.incoming, call_internal && autoAttendant.internal),
            )}
            disabled={!active}
            onPress={() => callsSheet.current?.setVisible(true)}
          />
          <CardField
            title={autoAttendant.notAnswer}
            value={rule.wait_time ? autoAttendant.waitTime(Number(rule.wait_time)) : global.withoutLimit}
            disabled={!active}
            onPress={pickers.openWaiting}
          />
        </SettingsGroup>
        <SettingsGroup title={autoAttendant.then}>
          <CardField
            title={autoAttendant.message}
            value={melody?.name ?? ivrSchemeCreate.noMelody}
            disabled={!active}
            onPress={pickers.chooseMelody}
          />
          <CardField
            title={autoAttendant.action}
            value={actionText}
            disabled={!active}
            onPress={() => actionSheet.current?.setVisible(true)}
          />
          <CardField
            title={autoAttendant.missed}
            value={
              join(
                getNotified(rule, SEND_SMS_EXT_NUMBER) && autoAttendant.sms,
                getNotified(rule, SEND_EMAIL) && autoAttendant.email,
              ) || autoAttendant.notNotified
            }
            disabled={!active}
            onPress={pickers.openNotifications}
          />
        </SettingsGroup>
        {leadsToNobody && <CardNote text={texts.group.nobodyAnswers} />}
        {onRemove && (
          <VeltoButton
            type={IButtonType.link}
            title={autoAttendant.removeRule}
            textStyle={styles.remove}
            onPress={onRemove}
          />
        )}
      </PageScroll>
      <CallsSheet
        ref={callsSheet}
        incoming={call_incoming}
        internal={call_internal}
        onChange={({ incoming, internal }) => change({ call_incoming: incoming, call_internal: internal })}
      />
      <ActionSheet ref={actionSheet} onChoose={chooseAction} />
    </Page>
  );
}

const styles = StyleSheet.create({
  switch: { paddingHorizontal: 16 },
  remove: { color: EGeneralColors.error },
});
