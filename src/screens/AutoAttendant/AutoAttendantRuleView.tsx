import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { getScheduleText } from '@/blocks/Timetable';
import {
  CardField,
  CardLink,
  Page,
  Pressable,
  SettingsGroup,
  type VeltoBottomSheetHandle,
} from '@/components';
import { switchRow as SwitchRow } from '@/components/switchRow';
import { EGeneralColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { getMelody } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { capitalize, limitNumber } from '@/texts/format';
import { ActionSheet } from './ActionSheet';
import { CallsSheet } from './CallsSheet';
import type { RuleForm } from './ruleForm';
import { useActionChoice } from './useActionChoice';

const { autoAttendant, global } = texts;
const { ivrSchemeCreate } = texts.dashboard.settings;
const NO_MELODY = '0';

interface AutoAttendantRuleViewProps {
  navigation: ScreenNavigation;
  form: RuleForm;
  change: (changes: Partial<RuleForm>) => void;
  isNew: boolean;
  isBusy: boolean;
  onSave: () => void;
  onRemove?: () => void;
}

const join = (...names: (string | false)[]) => names.filter(Boolean).join(', ');

/** Reads like the rule itself: when, if, then. */
export function AutoAttendantRuleView(props: AutoAttendantRuleViewProps) {
  const { navigation, form, change, isNew, isBusy, onSave, onRemove } = props;
  const { active, incoming, internal, melodyId, execute, schedule, sms, email } = form;
  const melody = useSelector((state: RootState) => getMelody(state, melodyId));
  const callsSheet = useRef<VeltoBottomSheetHandle>(null);
  const actionSheet = useRef<VeltoBottomSheetHandle>(null);
  const [isNameMissing, setIsNameMissing] = useState(false);
  const chooseAction = useActionChoice(navigation, execute, (next) => change({ execute: next }));

  const toggleActive = (isOn: boolean) => {
    AnalyticsService.reportEvent(isOn ? TEvent.AS_Activation : TEvent.AS_Deactivation);
    change({ active: isOn });
  };
  const openTimetable = () =>
    navigation.navigate('TimetableTune', {
      schedule: schedule ?? { rules: [] },
      // A rule that works at any time has no timetable, and gets none that is empty.
      addSchedule: (edited) => change({ schedule: edited.rules.length ? edited : schedule && edited }),
    });
  const openWaiting = () =>
    navigation.navigate('AnswerWaitingTime', {
      waitTime: form.waitTime,
      handleSetTime: (time) => change({ waitTime: String(limitNumber(time)) }),
    });
  const chooseMelody = () =>
    navigation.navigate('Melodies', {
      headerText: autoAttendant.melody,
      selectedMelody: { id: melodyId || NO_MELODY },
      useHeaderSubmitButton: true,
      enableZeroValue: true,
      onSubmit: (chosen) =>
        change({ melodyId: chosen?.id && chosen.id !== NO_MELODY ? String(chosen.id) : '' }),
    });
  const openNotifications = () =>
    navigation.navigate('AttendantRulesNotifications', {
      sms,
      email,
      setSms: (number) => change({ sms: number }),
      setEmail: (address) => change({ email: address }),
      handleSetMissedNotification: (isOn) =>
        change(isOn ? { isNotified: true } : { isNotified: false, sms: '', email: '' }),
    });

  return (
    <Page
      title={autoAttendant.rule}
      rightNavBarItem={{ title: isNew ? global.add : global.save, onPress: onSave }}
      isBusy={isBusy}
    >
      <SettingsGroup>
        <SwitchRow
          text={autoAttendant.active}
          switcher={{ value: active, onValueChange: toggleActive }}
          style={styles.switch}
        />
        <CardField
          title={autoAttendant.ruleName}
          value={form.name}
          onChangeText={(name) => change({ name })}
          onBlur={() => setIsNameMissing(!form.name)}
          disabled={!active}
          editable={active}
          isWrong={isNameMissing}
          errorText={global.notEmptyMessage}
        />
      </SettingsGroup>
      <SettingsGroup title={ivrSchemeCreate.timetable}>
        <CardLink
          text={(schedule && getScheduleText(schedule)) || autoAttendant.anyTime}
          onPress={openTimetable}
        />
      </SettingsGroup>
      <SettingsGroup title={autoAttendant.if}>
        <CardField
          title={autoAttendant.calls}
          value={capitalize(join(incoming && autoAttendant.incoming, internal && autoAttendant.internal))}
          disabled={!active}
          onPress={() => callsSheet.current?.setVisible(true)}
        />
        <CardField
          title={autoAttendant.notAnswer}
          value={autoAttendant.waitTime(form.waitTime)}
          disabled={!active}
          onPress={openWaiting}
        />
      </SettingsGroup>
      <SettingsGroup title={autoAttendant.then}>
        <CardField
          title={autoAttendant.message}
          value={melody?.name ?? ivrSchemeCreate.noMelody}
          disabled={!active}
          onPress={chooseMelody}
        />
        <CardField
          title={autoAttendant.action}
          value={execute?.action ? autoAttendant.actions[execute.action] : autoAttendant.actionPlaceholder}
          disabled={!active}
          onPress={() => actionSheet.current?.setVisible(true)}
        />
        <CardField
          title={autoAttendant.missed}
          value={
            join(Boolean(sms) && autoAttendant.sms, Boolean(email) && autoAttendant.email) ||
            autoAttendant.notNotified
          }
          disabled={!active}
          onPress={openNotifications}
        />
      </SettingsGroup>
      {onRemove && (
        <Pressable onPress={onRemove} style={styles.remove}>
          <VeltoText style={styles.removeText}>{autoAttendant.removeRule}</VeltoText>
        </Pressable>
      )}
      <CallsSheet ref={callsSheet} incoming={incoming} internal={internal} onChange={change} />
      <ActionSheet ref={actionSheet} onChoose={chooseAction} />
    </Page>
  );
}

const styles = StyleSheet.create({
  switch: { minHeight: 52, paddingHorizontal: 16 },
  remove: { alignItems: 'center', justifyContent: 'center', minHeight: 44 },
  removeText: { fontSize: 15, lineHeight: 20, color: EGeneralColors.error },
});
