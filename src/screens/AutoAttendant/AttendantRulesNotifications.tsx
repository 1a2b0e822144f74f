import { useState } from 'react';
import { CardField, CardNote, Page, SettingsGroup } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import texts from '@/texts/catalogue';
import { emailCheck, getPhoneNumberFormatted, toOnlyDigits } from '@/texts/format';
import { isRussianNumber } from '@/texts/format/russianNumber';

const { autoAttendant, global } = texts;
const { notification } = autoAttendant;
const PHONE_LENGTH = 11;
const MAX_EMAIL_LENGTH = 64;

const toShownNumber = (text: string) =>
  getPhoneNumberFormatted(toOnlyDigits(text).slice(0, PHONE_LENGTH), true);
const isWrongNumber = (sms: string) => sms !== '' && !isRussianNumber(toOnlyDigits(sms));
const isWrongEmail = (email: string) => Boolean(emailCheck(email));

/** Asks who is told of a missed call. */
export function AttendantRulesNotifications(props: ScreenProps<'AttendantRulesNotifications'>) {
  const { navigation, route } = props;
  const { setSms, setEmail, handleSetMissedNotification } = route.params;
  const [sms, changeSms] = useState(() => toShownNumber(route.params.sms));
  const [email, changeEmail] = useState(route.params.email);
  const [errors, setErrors] = useState({ sms: false, email: false });

  const submit = () => {
    const found = { sms: isWrongNumber(sms), email: isWrongEmail(email) };
    setErrors(found);
    if (found.sms || found.email) return;
    setSms(sms);
    setEmail(email);
    handleSetMissedNotification(true);
    navigation.goBack();
  };

  return (
    <Page
      title={notification.title}
      hidesBackButton
      leftNavBarItem={{ title: global.cancel, onPress: navigation.goBack }}
      rightNavBarItem={{ title: global.ready, onPress: submit }}
    >
      <SettingsGroup>
        <CardField
          title={autoAttendant.sms}
          placeholder={notification.smsPlaceholder}
          value={sms}
          onChangeText={(text) => changeSms(toShownNumber(text))}
          onBlur={() => setErrors((before) => ({ ...before, sms: isWrongNumber(sms) }))}
          keyboardType="phone-pad"
          isWrong={errors.sms}
          errorText={global.wrongFormatNumberRu}
        />
        <CardField
          title={autoAttendant.email}
          placeholder={notification.emailPlaceholder}
          value={email}
          onChangeText={changeEmail}
          onBlur={() => setErrors((before) => ({ ...before, email: isWrongEmail(email) }))}
          maxLength={MAX_EMAIL_LENGTH}
          keyboardType="email-address"
          isWrong={errors.email}
          errorText={global.wrongFormatEmail}
        />
      </SettingsGroup>
      <CardNote text={notification.note} />
    </Page>
  );
}
