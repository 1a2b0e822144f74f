/*
 * Holds the waiting time as a draft until the user confirms it. The draft starts from the route
 * params and goes back through the callback in them, so the opener keeps the real value.
 * Cancelling leaves without calling it.
 */
import { useState } from 'react';
import { CardField, CardNote, Page, SettingsGroup } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import texts from '@/texts/catalogue';

const { waiting } = texts.autoAttendant;
const { cancel, ready } = texts.global;

/** Asks how long a call waits for the employee before the rule acts. */
export function AnswerWaitingTime({ navigation, route: { params } }: ScreenProps<'AnswerWaitingTime'>) {
  const [time, setTime] = useState(params.waitTime);
  const submit = () => {
    // The value is handed over before going back, as text and just as it was typed.
    params.handleSetTime(time);
    navigation.goBack();
  };
  return (
    <Page
      title={waiting.title}
      hidesBackButton
      leftNavBarItem={{ title: cancel, onPress: navigation.goBack }}
      rightNavBarItem={{ title: ready, onPress: submit }}
    >
      <SettingsGroup>
        <CardField
          autoFocus
          title={waiting.field}
          value={time}
          onChangeText={setTime}
          onSubmitEditing={submit}
        />
      </SettingsGroup>
      <CardNote text={waiting.note} />
    </Page>
  );
}
