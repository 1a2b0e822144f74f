/*
 * Edits a phone number or a SIP address, with an optional waiting time, and hands both to onSubmit
 * as strings. Typed text and picked contacts go through the same change, leaving the field runs
 * check, and submit repeats the checks before it hands anything over. A value that still equals
 * the stored one skips them all and goes back in the form in which it came.
 */
import { useState } from 'react';
import { openContacts } from '@/blocks/PhoneContacts';
import {
  CardField,
  CardNote,
  IButtonType,
  Page,
  SettingsGroup,
  ToastService,
  VeltoButton,
} from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { focusRefused } from '@/platform/typing/refusedField';
import texts from '@/texts/catalogue';
import { ExternalPhoneScreenMode } from '@/texts/enums/screenModes';
import {
  completeMobile,
  emailCheck,
  getPhoneNumberFormatted,
  limitNumber,
  sipNumberCheck,
  sipTargetCheck,
  toOnlyDigits,
  toSeven,
  typePhone,
} from '@/texts/format';
import { isRussianNumber } from '@/texts/format/russianNumber';
import { useHandBack } from './useHandBack';

const { ivrSchemeCreate } = texts.dashboard.settings;
const { ready, selectContacts, contacts, wrongFormat } = texts.global;
const PHONE_LENGTH = 11;
const MAX_SIP_LENGTH = 50;
const DEFAULT_WAIT = '30';

/**
 * The default format for a picked contact. Its result goes through change, which reduces it to
 * digits again.
 */
const formatContact = (number: string) => getPhoneNumberFormatted(number, true, false, true);

/** Asks for a number or a SIP address outside of the exchange, and how long to wait for an answer there. */
export function ExternalPhone({ navigation, route: { params } }: ScreenProps<'ExternalPhone'>) {
  const { formMode, defaultValue, withTimeout, timeout, timeoutLimit, numberFormat = formatContact } = params;
  const isSip = formMode === ExternalPhoneScreenMode.sip;
  const handBack = useHandBack(navigation);
  // Fixed at the first render, as the measure of whether the user has changed anything. A number
  // is kept as digits, so it can be compared with the value of the field, which is digits too.
  const [stored] = useState(isSip ? (defaultValue ?? '') : toOnlyDigits(defaultValue));
  const [value, setValue] = useState(stored);
  const [isValid, setIsValid] = useState(true);
  const [errorText, setErrorText] = useState('');
  // A timeout of 0 is a real choice and stays "0"; only a missing one becomes "30".
  const [waitTime, setWaitTime] = useState(timeout || timeout === 0 ? String(timeout) : DEFAULT_WAIT);

  // Calls may go abroad already: only what is typed here is judged.
  const isUntouched = Boolean(value) && value === stored;
  // Either eleven digits or a number that completeMobile can still fill up. This only helps to
  // enable the button: check has to pass as well before the number is handed over.
  const isLongEnough = value.length === PHONE_LENGTH || completeMobile(value) !== value;
  const isReady = isUntouched || (isSip ? sipNumberCheck(value) : isValid && isLongEnough);

  // typePhone gets the old value beside the new text, which lets it tell a paste from typing:
  // "74957776655" followed by a pasted "8 903 555-10-00" ends as "79035551000". Each edit takes
  // back the last verdict, so a number is not marked wrong while it is being typed.
  const change = (text: string) => {
    const next = isSip ? text.trim() : toOnlyDigits(typePhone(value, text, PHONE_LENGTH));
    setValue(next);
    setIsValid(true);
    // A wrong address stays marked while it is being mended.
    setErrorText(errorText && emailCheck(next) ? wrongFormat : '');
  };
  // An empty number passes, so leaving a blank field brings no error. The verdict is returned as
  // well as stored, because submit needs it at once and the new state arrives only with the next
  // render.
  const check = () => {
    const isNumber = () => !value || (value.length === PHONE_LENGTH && isRussianNumber(value));
    const isRight = isUntouched || (isSip ? sipNumberCheck(value) : isNumber());
    setIsValid(isRight);
    if (!isRight) {
      ToastService.getInstance().showError(isSip ? ivrSchemeCreate.wrongSip : ivrSchemeCreate.wrongPhone);
    }
    return isRight;
  };
  // The keyboard can call this while the button is disabled, so isReady is asked again.
  const submit = () => {
    if (!isReady || !check()) return;
    // Gives back defaultValue and not the digits: "+7 495 777-66-55,102" keeps its signs and its
    // extension.
    if (isUntouched) return handBack(() => params.onSubmit(defaultValue ?? value, waitTime));
    // The exchange takes fewer addresses than the field knows.
    if (isSip && !sipTargetCheck(value)) {
      setErrorText(wrongFormat);
      return focusRefused();
    }
    handBack(() => params.onSubmit(isSip ? value : toSeven(value), waitTime));
  };

  return (
    <Page
      title={params.title ?? (isSip ? ivrSchemeCreate.externalSip : ivrSchemeCreate.externalPhone)}
      rightNavBarItem={{ title: ready, disabled: !isReady, onPress: submit }}
    >
      <SettingsGroup>
        <CardField
          title={isSip ? ivrSchemeCreate.sipAddress : ivrSchemeCreate.phoneNumber}
          placeholder={isSip ? ivrSchemeCreate.sipPlaceholder : ivrSchemeCreate.phonePlaceholder}
          value={value}
          onChangeText={change}
          onBlur={check}
          onSubmitEditing={submit}
          maxLength={isSip ? MAX_SIP_LENGTH : undefined}
          textContentType={isSip ? undefined : 'telephoneNumber'}
          keyboardType={isSip ? 'email-address' : (params.keyboardType ?? 'numeric')}
          autoCapitalize="none"
          autoCorrect={false}
          autoFocus={!isSip && !value}
          isWrong={!isValid || Boolean(errorText)}
          errorText={errorText}
        />
      </SettingsGroup>
      {isSip ? (
        <CardNote text={ivrSchemeCreate.externalSipHint} />
      ) : (
        <VeltoButton
          type={IButtonType.link}
          title={selectContacts}
          onPress={() =>
            openContacts(
              navigation,
              ({ phoneNumbers: [first] }) => first && change(numberFormat(first.number)),
              contacts,
            )
          }
        />
      )}
      {withTimeout && (
        <SettingsGroup>
          <CardField
            title={ivrSchemeCreate.responseWaitingTime}
            placeholder="0"
            value={waitTime}
            onChangeText={(text) => setWaitTime(String(limitNumber(text, timeoutLimit)))}
            maxLength={4}
            keyboardType="numeric"
          />
        </SettingsGroup>
      )}
    </Page>
  );
}
