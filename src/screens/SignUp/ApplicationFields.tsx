/*
 * Draws a column of application inputs for whichever field names a form passes in, in that order.
 * The fixed look of a field comes from a table in this module, while its value, its error and its
 * handlers come from the form logic that the caller owns. The component keeps no form values
 * itself, only handles to the mounted inputs, which it uses to move the focus on.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { type InputRef, VeltoTextInput, type VeltoTextInputProps } from '@/components';
import { TImage } from '@/components/images';
import texts from '@/texts/catalogue';
import type { FieldName, FormLogic } from './useFormLogic';

const { global, signUpInitScreen } = texts;

/**
 * The record type asks for an entry for each field name, so a new name doesn't compile until it
 * has a look here. The entry is spread first on the input, so the props written after it win.
 */
const looks: Record<FieldName, VeltoTextInputProps> = {
  fullNamePhys: { title: global.fullName, leftIcon: TImage.ic_user, maxLength: 100, autoComplete: 'name' },
  fullNameJur: { title: global.name, leftIcon: TImage.ic_user, maxLength: 100, autoComplete: 'name' },
  companyName: { title: signUpInitScreen.companyName, leftIcon: TImage.ic_company, maxLength: 124 },
  mobile: {
    title: global.mobile,
    leftIcon: TImage.ic_empty_phone,
    keyboardType: 'number-pad',
    textContentType: 'telephoneNumber',
    autoComplete: 'tel',
    autoCapitalize: 'none',
  },
  email: {
    title: global.email,
    leftIcon: TImage.ic_black_mail,
    maxLength: 64,
    keyboardType: 'email-address',
    textContentType: 'emailAddress',
    autoComplete: 'email',
  },
};

interface ApplicationFieldsProps {
  /**
   * The order counts twice: it is the order on the screen and the order in which the return key
   * moves.
   */
  names: readonly FieldName[];
  /** Where a form calls a field otherwise. */
  titles?: Partial<Record<FieldName, string>>;
  logic: FormLogic;
}

/** The fields of an application, one below the other; the return key leads from each to the next. */
export function ApplicationFields({ names, titles, logic }: ApplicationFieldsProps) {
  // With names of mobile and email, return in mobile looks up index 1 and focuses email. In email,
  // index 2 has no name, so nothing is found and the optional call does nothing. As a ref, the map
  // can change without a new render.
  const inputs = useRef<Partial<Record<FieldName, InputRef | null>>>({});
  return (
    <View style={styles.fields}>
      {names.map((name, index) => {
        const error = logic.getShownError(name);
        return (
          <View key={name}>
            <VeltoTextInput
              {...looks[name]}
              title={titles?.[name] ?? looks[name].title}
              ref={(input) => {
                // React passes null when an input is unmounted, which is why the map allows null.
                inputs.current[name] = input;
              }}
              newStyle
              value={logic.state.form[name]}
              onChangeText={logic.onChange(name)}
              onBlur={logic.setShowErrors(name)}
              returnKeyType="next"
              submitBehavior="submit"
              onSubmitEditing={() => inputs.current[names[index + 1]]?.focus()}
              showError={Boolean(error)}
              errorText={error}
            />
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ fields: { gap: 8 } });
