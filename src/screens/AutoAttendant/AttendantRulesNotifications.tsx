/*
 * Edits the phone number and the e-mail address for missed-call notices as drafts, and hands both
 * back through the callbacks in the route params. What came in unchanged is exempt from the
 * checks. A refused draft keeps the screen open with its field marked, and none of the callbacks
 * is called.
 */
import { useState } from 'react';
import { CardField, CardNote, Page, SettingsGroup } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { focusRefused } from '@/platform/typing/refusedField';
import texts from '@/texts/catalogue';
import {
  emailCheck,
  getPhoneNumberFormatted,
  maskKnownNumber,
  toOnlyDigits,
  typePhone,
} from '@/texts/format';
import { isRussianNumber } from '@/texts/format/russianNumber';

const { autoAttendant, global } = texts;
const { notification } = autoAttendant;
const PHONE_LENGTH = 11;
const MAX_EMAIL_LENGTH = 64;

/**
 * The typed text is judged against what was shown before, cut down to digits and formatted anew,
 * so the field holds formatted text and not bare digits.
 */
const typeNumber = (shown: string, typed: string) =>
  getPhoneNumberFormatted(toOnlyDigits(typePhone(shown, typed, PHONE_LENGTH)), true);

/** Asks who is told of a missed call. */
export function AttendantRulesNotifications(props: ScreenProps<'AttendantRulesNotifications'>) {
  const { navigation, route } = props;
  const { setSms, setEmail, handleSetMissedNotification } = route.params;
  // A stored number may be longer than those that can be typed.
  const [storedSms] = useState(() => maskKnownNumber(toOnlyDigits(route.params.sms)));
  // It starts as the very text in storedSms, so a plain comparison tells whether the number was
  // touched.
  const [sms, changeSms] = useState(storedSms);
  const [email, changeEmail] = useState(route.params.email);
  // Typing doesn't change these marks. They are set anew on leaving a field or on submitting, so a
  // mark stays while the user is still correcting.
  const [errors, setErrors] = useState({ sms: false, email: false });

  // An empty number passes, which lets the user clear it.
  const isWrongNumber = Boolean(sms) && sms !== storedSms && !isRussianNumber(toOnlyDigits(sms));
  const isWrongEmail = email !== route.params.email && Boolean(emailCheck(email));

  const submit = () => {
    // Both fields are judged before either value is handed over, so one wrong field holds back the
    // other, too.
    const found = { sms: isWrongNumber, email: isWrongEmail };
    setErrors(found);
    if (found.sms || found.email) return focusRefused();
    // An untouched number goes back as it came in the params, not in the masked form that the
    // field shows.
    setSms(sms === storedSms ? route.params.sms : sms);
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
          onChangeText={(text) => changeSms(typeNumber(sms, text))}
          onBlur={() => setErrors((before) => ({ ...before, sms: isWrongNumber }))}
          keyboardType="phone-pad"
          isWrong={errors.sms}
          errorText={global.wrongFormatNumberRu}
        />
        <CardField
          title={autoAttendant.email}
          placeholder={notification.emailPlaceholder}
          value={email}
          onChangeText={changeEmail}
          onBlur={() => setErrors((before) => ({ ...before, email: isWrongEmail }))}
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
