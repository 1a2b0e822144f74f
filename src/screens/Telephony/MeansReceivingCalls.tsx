import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CardField, CardNote, Page, SettingsGroup } from '@/components';
import { switchRow as SwitchRow } from '@/components/switchRow';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { TEvent } from '@/services/analytics/events';
import { useOpeningEvent } from '@/services/analytics/useOpeningEvent';
import texts from '@/texts/catalogue';
import { toOnlyDigits } from '@/texts/format';

const { memberNumbers, editEmployee } = texts.employees;
const USUAL_WAIT = 120;
const LONGEST_WAIT = 200;

/** Whether one number of an employee takes calls, and how long it rings. The back arrow applies it. */
export function MeansReceivingCalls({ navigation, route }: ScreenProps<'MeansReceivingCalls'>) {
  const { number, member, onEditChanges } = route.params;
  const [isActive, setIsActive] = useState(Boolean(number.is_active));
  const [waitTime, setWaitTime] = useState(String(number.wait_time ?? USUAL_WAIT));

  useOpeningEvent(TEvent.Employee_WaitTime_Show);

  const apply = () => {
    const changed = {
      ...number,
      is_active: isActive,
      wait_time: Math.min(Number(waitTime), LONGEST_WAIT),
    };
    // The same number may be there twice: it is the entry that counts.
    onEditChanges((member.numbers ?? []).map((each) => (each === number ? changed : each)));
    navigation.goBack();
  };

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
