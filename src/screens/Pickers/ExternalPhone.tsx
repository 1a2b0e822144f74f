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
import texts from '@/texts/catalogue';
import { ExternalPhoneScreenMode } from '@/texts/enums/screenModes';
import {
  emailCheck,
  getPhoneNumberFormatted,
  limitNumber,
  sipNumberCheck,
  toOnlyDigits,
} from '@/texts/format';
import { isRussianNumber } from '@/texts/format/russianNumber';
import { useHandBack } from './useHandBack';

const { ivrSchemeCreate } = texts.dashboard.settings;
const { ready, selectContacts, contacts, wrongFormat } = texts.global;
const PHONE_LENGTH = 11;
const MAX_SIP_LENGTH = 50;
const DEFAULT_WAIT = '30';

const toPhone = (text?: string | null) => toOnlyDigits(text).slice(0, PHONE_LENGTH);
const formatContact = (number: string) => getPhoneNumberFormatted(number, true, false, true);

/** Asks for a number or a SIP address outside of the exchange, and how long to wait for an answer there. */
export function ExternalPhone({ navigation, route: { params } }: ScreenProps<'ExternalPhone'>) {
  const { formMode, defaultValue, withTimeout, timeout, timeoutLimit, numberFormat = formatContact } = params;
  const isSip = formMode === ExternalPhoneScreenMode.sip;
  const handBack = useHandBack(navigation);
  const [value, setValue] = useState(isSip ? (defaultValue ?? '') : toPhone(defaultValue));
  const [isValid, setIsValid] = useState(true);
  const [errorText, setErrorText] = useState('');
  const [waitTime, setWaitTime] = useState(timeout || timeout === 0 ? String(timeout) : DEFAULT_WAIT);

  const isReady = isSip ? sipNumberCheck(value) : isValid && value.length === PHONE_LENGTH;

  const change = (text: string) => {
    const next = isSip ? text.trim() : toPhone(text);
    setValue(next);
    setIsValid(true);
    // A wrong address stays marked while it is being mended.
    setErrorText(errorText && emailCheck(next) ? wrongFormat : '');
  };
  const check = () => {
    const isRight = isSip
      ? sipNumberCheck(value)
      : !value || (value.length === PHONE_LENGTH && isRussianNumber(value));
    setIsValid(isRight);
    if (!isRight) {
      ToastService.getInstance().showError(isSip ? ivrSchemeCreate.wrongSip : ivrSchemeCreate.wrongPhone);
    }
    return isRight;
  };
  const submit = () => {
    if (!isReady || !check()) return;
    // The exchange takes fewer addresses than the field knows.
    if (isSip && emailCheck(value)) return setErrorText(wrongFormat);
    // The field has no room for an extension: a number that nobody has changed keeps its own.
    const isUntouched = !isSip && defaultValue && value === toPhone(defaultValue);
    handBack(() => params.onSubmit(isUntouched ? defaultValue : value, waitTime));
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
