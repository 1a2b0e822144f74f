/*
 * Takes one number as text, with the same field for phones and SIP addresses and for adding and
 * changing. The route's parameters settle the wording, the icon and the starting text. Typing
 * passes through change into the state; the button runs submit, which either shows a mistake and
 * stays, or gives the text to onSuccess and goes back. The mistake is held as a key of the table
 * of messages, so the text for it is looked up at rendering.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Page, VeltoButton, VeltoTextInput } from '@/components';
import { EmailIcon, PhoneIcon } from '@/components/icons';
import { ETabBarColors, ETextColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { focusRefused } from '@/platform/typing/refusedField';
import texts from '@/texts/catalogue';
import { EProtocol } from '@/texts/enums/dialAlgorithms';
import { createEmployeeNumberAction } from '@/texts/enums/screenModes';
import { getPhoneNumberFormatted, sipNumberCheck, toOnlyDigits, typePhone } from '@/texts/format';

const { editEmployee } = texts.employees;
const { add, save, notEmptyMessage, lengthValidationMessage } = texts.global;
const SHORTEST = 11;
const LONGEST = 15;

const looks = {
  phone: {
    title: editEmployee.addPhone,
    note: editEmployee.addPhoneDescription,
    editTitle: editEmployee.editPhone,
  },
  sip: { title: editEmployee.addSip, note: editEmployee.addSipDescription, editTitle: editEmployee.editSip },
};

const mistakes = {
  empty: notEmptyMessage,
  short: lengthValidationMessage(SHORTEST, LONGEST),
  notAnAddress: editEmployee.sipNumberValidation,
};

/** Takes one phone number or SIP address of an employee, a new one or a changed one. */
export function CreateEmployeeNumber({ navigation, route: { params } }: ScreenProps<'CreateEmployeeNumber'>) {
  const isCreation = params.action === createEmployeeNumberAction.create;
  const isPhone =
    (params.action === createEmployeeNumberAction.create ? params.protocol : params.number.protocol) ===
    EProtocol.PROTOCOL_PHONE;
  // The narrowing by action is repeated here because only the parameters of a change carry a
  // number. A record without one opens as an empty field.
  const stored = params.action === createEmployeeNumberAction.create ? '' : (params.number.number ?? '');
  const [text, setText] = useState(stored);
  const [error, setError] = useState<keyof typeof mistakes>();
  const shown = isPhone ? getPhoneNumberFormatted(text, true) : text;
  const look = isPhone ? looks.phone : looks.sip;
  const Icon = isPhone ? PhoneIcon : EmailIcon;

  // Finds what is plain without judging an address: no text at all, or a phone with too few
  // digits. Ten digits give 'short', eleven pass; an address passes here with any text. It also
  // runs on blur, where an address already found wrong keeps its message.
  const findError = () => {
    if (!text) return 'empty';
    if (isPhone && toOnlyDigits(text).length < SHORTEST) return 'short';
    return undefined;
  };
  const change = (typed: string) => {
    // The field reports an edit of the formatted text, so typePhone is given what was shown before
    // along with what was typed, not the bare state.
    setText(isPhone ? typePhone(shown, typed, LONGEST) : typed.trim());
    // What is wrong with an address is only known again at the next press.
    if (error !== 'notAnAddress') setError(undefined);
  };
  const submit = () => {
    // The address is checked only when findError has nothing to say, so an empty SIP field is
    // reported as empty and not as a wrong address.
    const found = findError() ?? (isPhone || sipNumberCheck(text) ? undefined : 'notAnAddress');
    setError(found);
    // The page stays open here: onSuccess must not get a refused text.
    if (found) return focusRefused();
    params.onSuccess(text);
    navigation.goBack();
  };

  return (
    <Page title={isCreation ? look.title : look.editTitle}>
      {isCreation && <VeltoText style={styles.note}>{look.note}</VeltoText>}
      <VeltoTextInput
        autoFocus
        accessibilityLabel={isPhone ? texts.global.phone : texts.global.sip}
        leftIconComponent={<Icon fill={ETabBarColors.iconInactive} />}
        value={shown}
        onChangeText={change}
        onBlur={() => setError((current) => findError() ?? current)}
        maxLength={isPhone ? undefined : 55}
        keyboardType={isPhone ? 'phone-pad' : 'default'}
        autoCapitalize="none"
        autoCorrect={false}
        showError={Boolean(error)}
        errorText={error && mistakes[error]}
      />
      <VeltoButton title={isCreation ? add : save} onPress={submit} />
    </Page>
  );
}

const styles = StyleSheet.create({ note: { fontSize: 15, lineHeight: 22, color: ETextColors.hint } });
