/*
 * Draws the callback form: two number fields, a checkbox for remembering the user's own number and
 * the button. Values and errors come from the owner, and each change goes back through a callback,
 * so nothing typed is kept here. Both fields are drawn by `drawField`, which picks the value and
 * the error by the field's name.
 */
import { StyleSheet, View } from 'react-native';
import {
  IButtonType,
  Page,
  Pressable,
  SquareCheckbox,
  VeltoButton,
  VeltoSeparator,
  VeltoTextInput,
} from '@/components';
import { TImage } from '@/components/images';
import { EGeneralColors, ETextCategory, ETextColor, StylesHelper, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';

export interface CallbackForm {
  /** Whom to call. */
  callTo: string;
  /** Where the user takes the call. */
  callbackTo: string;
  saveCallbackTo: boolean;
}

/**
 * Leaves out `saveCallbackTo`, so errors and edits can refer to the two numbers only.
 */
type NumberField = 'callTo' | 'callbackTo';
/**
 * A missing or undefined entry means that the field has no error.
 */
export type CallbackErrors = Partial<Record<NumberField, string>>;

interface RequestCallbackViewProps {
  form: CallbackForm;
  errors: CallbackErrors;
  isSending: boolean;
  /**
   * Receives the text just as the input reports it. What the field shows next is the owner's
   * formatted value from `form`.
   */
  onEdit: (field: NumberField, typed: string) => void;
  /**
   * Wired to the field for the user's own number alone.
   */
  onFocusOwnNumber: () => void;
  onRemember: (isRemembered: boolean) => void;
  onSubmit: () => void;
}

const { title, description, receiveCallToNumber, saveNumber, buttonTitle, hint } = texts.requestCallBack;

export function RequestCallbackView(props: RequestCallbackViewProps) {
  const { form, errors, isSending, onEdit, onFocusOwnNumber, onRemember, onSubmit } = props;

  // Called as a plain function on purpose of focus: a component defined in here would be a new
  // type at each render, and its input would be mounted again with every typed character.
  const drawField = (field: NumberField, caption: string, onFocus?: () => void) => (
    <View>
      <VeltoText style={styles.caption}>{caption}</VeltoText>
      <VeltoTextInput
        newStyle
        accessibilityLabel={caption}
        placeholder={texts.global.enterNumberOrSip}
        leftIcon={TImage.back}
        leftIconStyle={field === 'callbackTo' && styles.turned}
        value={form[field]}
        onChangeText={(typed) => onEdit(field, typed)}
        onFocus={onFocus}
        autoCapitalize="none"
        autoCorrect={false}
        showError={Boolean(errors[field])}
        errorText={errors[field]}
      />
      {errors[field] && (
        <>
          <VeltoText category={ETextCategory.caption} color={ETextColor.secondary} style={styles.hint}>
            {hint}
          </VeltoText>
          <VeltoSeparator style={styles.line} />
        </>
      )}
    </View>
  );

  // The label next to the checkbox can be pressed too, but is hidden from screen readers and the
  // tab order, as the checkbox already carries the same name. The button stays disabled while
  // either number is empty or only blanks.
  return (
    <Page title={title} isBusy={isSending} contentStyle={styles.content}>
      {drawField('callTo', description)}
      {drawField('callbackTo', receiveCallToNumber, onFocusOwnNumber)}
      <View style={styles.remember}>
        <SquareCheckbox checked={form.saveCallbackTo} onPress={onRemember} accessibilityLabel={saveNumber} />
        <Pressable
          accessible={false}
          tabIndex={-1}
          onPress={() => onRemember(!form.saveCallbackTo)}
          style={styles.saveNumber}
        >
          <VeltoText style={styles.text}>{saveNumber}</VeltoText>
        </Pressable>
      </View>
      <VeltoButton
        type={IButtonType.main}
        title={buttonTitle}
        disabled={!form.callTo.trim() || !form.callbackTo.trim()}
        onPress={onSubmit}
      />
    </Page>
  );
}

/**
 * Used as a negative margin below, so the separator under an error runs past the page's side
 * padding to the edges.
 */
const side = StylesHelper.screenSide;

const styles = StyleSheet.create({
  content: { gap: 24, paddingTop: 24 },
  caption: { marginBottom: 8, fontSize: 15, lineHeight: 20, color: EGeneralColors.secondary },
  turned: { transform: [{ rotate: '180deg' }] },
  // The error line keeps more room for whatever follows it.
  hint: { marginTop: -6, marginHorizontal: 8 },
  line: { marginTop: 16, marginBottom: 0, marginHorizontal: -side },
  remember: { flexDirection: 'row', alignItems: 'center' },
  saveNumber: { flex: 1, marginLeft: 12 },
  text: textStyles.row,
});
