import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CardField, CardNote, Page, SettingsGroup, useLeaving } from '@/components';
import { SwitchRow } from '@/components/switchRow';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { TEvent } from '@/services/analytics/events';
import { useOpeningEvent } from '@/services/analytics/useOpeningEvent';
import texts from '@/texts/catalogue';
import { toOnlyDigits } from '@/texts/format';

const { memberNumbers, editEmployee } = texts.employees;
const LONGEST_WAIT = 200;

/** Whether one number of an employee takes calls, and how long it rings. The back arrow applies it. */
export function MeansReceivingCalls({ navigation, route }: ScreenProps<'MeansReceivingCalls'>) {
  const { number, member, onEditChanges } = route.params;
  const opened = { isActive: Boolean(number.is_active), waitTime: String(number.wait_time ?? '') };
  const [isActive, setIsActive] = useState(opened.isActive);
  const [waitTime, setWaitTime] = useState(opened.waitTime);

  useOpeningEvent(TEvent.Employee_WaitTime_Show);

  const apply = () => {
    // What only stood there stays as it is, also a longer time.
    const changed = {
      ...number,
      ...(isActive !== opened.isActive && { is_active: isActive }),
      ...(waitTime !== opened.waitTime && { wait_time: Math.min(Number(waitTime), LONGEST_WAIT) }),
    };
    // The same number may be there twice: it is the entry that counts.
    onEditChanges((member.numbers ?? []).map((each) => (each === number ? changed : each)));
    navigation.goBack();
  };

  // The system's button applies nothing.
  useLeaving({
    hasChanged: isActive !== opened.isActive || waitTime !== opened.waitTime,
    onLeave: navigation.goBack,
  });

  return (
    <Page title={editEmployee.meansOfReceivingCalls} backButtonAction={apply}>
      <SettingsGroup>
        <SwitchRow
          text={number.number ?? ''}
          switcher={{ value: isActive, onValueChange: setIsActive }}
          style={styles.row}
        />
        <CardField
          title={memberNumbers.waitTime}
          value={waitTime}
          intOnly
          maxLength={3}
          keyboardType="number-pad"
          onChangeText={(text) => setWaitTime(toOnlyDigits(text) || '0')}
        />
      </SettingsGroup>
      <CardNote text={memberNumbers.waitTimeNote} />
    </Page>
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: 16 },
});
