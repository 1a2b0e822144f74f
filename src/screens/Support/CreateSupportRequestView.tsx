/*
 * Describes the form for a new support request as a list of fields and leaves the input and the
 * submitting to VeltoForm. The form's current data comes through getActiveData, from which the
 * category goes up to the parent; its hints return as a prop and rebuild the list. What the form
 * submits goes to the parent as a NewRequest.
 */
import { useMemo, useRef } from 'react';
import { type ScrollView, StyleSheet } from 'react-native';
import { EInputAdditionalType, Page, VeltoForm, type VeltoFormField } from '@/components';
import { TImage } from '@/components/images';
import { ETextColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { PickedFile } from '@/platform/files/filePickers.types';
import type { SupportCategory } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { emailCheck, typeMobile } from '@/texts/format';

/**
 * The keys equal the ids of the fields in the list below, so a field must be renamed in both
 * places.
 */
export interface NewRequest {
  subject: string;
  category: SupportCategory;
  message: string;
  optionalFiles?: PickedFile[];
  fullName: string;
  email: string;
  optionalPhone?: string;
}

interface CreateSupportRequestViewProps {
  /** What a request of the chosen category should tell. */
  hints: readonly (readonly string[])[];
  canChooseCategory: boolean;
  isSending: boolean;
  onCategory: (category?: SupportCategory) => void;
  onSubmit: (request: NewRequest) => void;
}

const words = texts.support.newRequest.createForm;
/** "+7 (900) 000-00-00". */
const SHORTEST_PHONE = 18;

/**
 * Swaps the arguments: getPattern passes the new text first and the shown one second, while
 * typeMobile takes the shown one first. The mask's signs count towards the least length: in +7
 * (900) 000-00-00, 11 digits and 7 other characters make 18.
 */
const maskPhone = (text: string, shown: string) => typeMobile(shown, text, true);

export function CreateSupportRequestView(props: CreateSupportRequestViewProps) {
  const { hints, canChooseCategory, isSending, onCategory, onSubmit } = props;
  const scroll = useRef<ScrollView>(null);

  // Rebuilt when the hints or the lock on the category change; the words and styles are constants
  // of the module and need no place among the dependencies. The groups of hints are joined line by
  // line: [['a', 'b'], ['c']] becomes a, b and c on three lines. Without hints the text is false
  // and nothing is drawn for it.
  const list = useMemo<VeltoFormField[]>(
    () => [
      { id: 'subject', placeholder: words.enterSubject, maxLength: 200, required: true },
      {
        id: 'category',
        type: EInputAdditionalType.inputWithNavigation,
        placeholder: words.selectCategory,
        rightIcon: TImage.dropdown,
        navigateTo: 'SelectSupportCategory',
        disabled: !canChooseCategory,
        required: true,
      },
      {
        id: 'message',
        placeholder: words.enterText,
        maxLength: 600,
        multiline: true,
        style: styles.message,
        offset: 250,
        required: true,
      },
      {
        id: 'optionalMessageHint',
        type: EInputAdditionalType.inputHint,
        // One text: by itself, a line that ends in a line break would leave no room below it in a browser.
        text: hints.length > 0 && <VeltoText style={styles.hint}>{hints.flat().join('\n')}</VeltoText>,
      },
      { id: 'optionalFiles', type: EInputAdditionalType.files, title: words.attachFile },
      { id: 'fullName', placeholder: words.contactPerson, maxLength: 200, required: true },
      {
        id: 'email',
        placeholder: texts.global.enterEmail,
        maxLength: 64,
        keyboardType: 'email-address',
        errorText: texts.global.invalidEmail,
        // The result is the opposite of emailCheck: true marks a value that did not pass. A field
        // without a value is checked as an empty string.
        validate: (value) => !emailCheck(String(value ?? '')),
        required: true,
      },
      {
        id: 'optionalPhone',
        placeholder: texts.global.enterPhoneNumber,
        minLength: SHORTEST_PHONE,
        keyboardType: 'phone-pad',
        textContentType: 'telephoneNumber',
        getPattern: maskPhone,
        errorText: texts.global.invalidNumber,
        inputHint: words.SMSNotificationsHint,
      },
    ],
    [hints, canChooseCategory],
  );

  return (
    <Page title={words.title} isBusy={isSending} contentStyle={styles.page}>
      <VeltoForm<NewRequest>
        list={list}
        submitTitle={texts.global.send}
        isLoading={isSending}
        defaultEmptySubmit
        scrollViewRef={scroll}
        getActiveData={({ category }) => onCategory(category)}
        onSuccess={onSubmit}
      />
    </Page>
  );
}

/**
 * On Android a multiline input centres its text vertically unless told otherwise, so in a field at
 * least 200 high the first line would start in the middle.
 */
const styles = StyleSheet.create({
  // The form brings its own room above and below.
  page: { gap: 0, paddingTop: 0 },
  message: { minHeight: 200, textAlignVertical: 'top' },
  hint: { fontSize: 13, lineHeight: 18, color: ETextColors.hint },
});
