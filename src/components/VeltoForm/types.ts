import type { ReactNode, Ref, RefObject } from 'react';
import type { ScrollView, StyleProp, TextInput, ViewStyle } from 'react-native';
import type { VeltoTextInputProps } from '../VeltoTextInput';

/** The kinds of records besides the plain text field. */
export enum EInputAdditionalType {
  inputHint = 'inputHint',
  optionalInputWithCheckbox = 'optionalInputWithCheckbox',
  inputWithNavigation = 'inputWithNavigation',
  files = 'files',
}

/** A text, a chosen record with a `text`, or a list of files. */
export type FormValue = unknown;

export interface FieldRules {
  required?: boolean;
  /** Like the pattern it judges only values that aren't empty. */
  minLength?: number;
  pattern?: RegExp;
  validate?: (value: FormValue) => boolean;
}

export interface VeltoFormField
  extends FieldRules,
    Omit<VeltoTextInputProps, 'id' | 'ref' | 'value' | 'onChangeText' | 'showError'> {
  id: string;
  type?: EInputAdditionalType;
  /** Shown in the field while declared, and taken when the field is emptied. */
  value?: string;
  /** The mask: what is stored and shown of a typed text. */
  getPattern?: (text: string, shown: string) => string | undefined;
  inputHint?: string;
  /** How much further the form scrolls to the focused field on iOS. */
  offset?: number;
  textInputRef?: Ref<TextInput>;
  checkboxText?: string;
  /** A route that hands its choice to `onSelect`. */
  navigateTo?: 'SelectSupportCategory';
  /** Drawn in place of a field. */
  text?: ReactNode;
  /** Called after each change, with the text before the mask. */
  onChangeText?: (text: string) => void;
}

export interface VeltoFormProps<Values> {
  list: readonly VeltoFormField[];
  /** What was typed when the form was open before. */
  initialValues?: Values;
  onSuccess?: (values: Values) => void;
  submitTitle?: string;
  submitStyle?: StyleProp<ViewStyle>;
  isLoading?: boolean;
  /** Read-only: the declared values, no errors, no touches. */
  isDisabled?: boolean;
  /** The button waits for every value that isn't optional. */
  defaultEmptySubmit?: boolean;
  /** Told of all values at first and after every change. */
  getActiveData?: (values: Values) => void;
  scrollViewRef?: RefObject<ScrollView | null>;
  separatorHeight?: number;
}
