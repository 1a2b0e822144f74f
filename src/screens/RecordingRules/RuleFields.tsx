import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { IButtonType, VeltoButton, VeltoTextInput } from '@/components';
import { TImage } from '@/components/images';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { DirectionsField } from './DirectionsField';
import { FieldGroup } from './FieldGroup';
import type { RuleFieldValues } from './useRuleForm';

const { commentPlaceholder, email: emailTitle, extend } = texts.dashboard.settings.callRecordSettings;
const MAX_EMAIL_LENGTH = 64;
const MAX_COMMENT_LENGTH = 255;
/** The line of an error moves what stands below: the press that left the field must still hit its target. */
const BLUR_DELAY_MS = 150;

interface RuleFieldsProps {
  /** The fields that tell whom the rule records. */
  children: ReactNode;
  fields: RuleFieldValues;
  /** Nobody is chosen whose calls could be recorded. */
  disabled?: boolean;
  button: { title: string; disabled: boolean; onPress: () => void };
}

/** Every rule's form: whom it records, in which directions, where recordings are sent, a comment. */
export function RuleFields({ children, fields, disabled, button }: RuleFieldsProps) {
  const { directions, setDirections, email, setEmail, checkEmail, comment, setComment } = fields;
  return (
    <>
      <FieldGroup>
        {children}
        <DirectionsField directions={directions} disabled={disabled} onChange={setDirections} />
      </FieldGroup>
      <FieldGroup title={extend}>
        <View>
          <VeltoTextInput
            ref={fields.emailInput}
            newStyle
            leftIcon={TImage.mail}
            title={emailTitle}
            value={email}
            onChangeText={setEmail}
            onBlur={() => setTimeout(checkEmail, BLUR_DELAY_MS)}
            maxLength={MAX_EMAIL_LENGTH}
            keyboardType="email-address"
            autoComplete="off"
            showError={fields.showsEmailError}
            errorText={texts.global.wrongFormat}
          />
        </View>
        <VeltoTextInput
          newStyle
          multiline
          accessibilityLabel={texts.global.comment}
          placeholder={commentPlaceholder}
          value={comment}
          onChangeText={setComment}
          maxLength={MAX_COMMENT_LENGTH}
          wrapperStyle={styles.comment}
          style={styles.commentText}
        />
      </FieldGroup>
      {!Device.isIOS && <VeltoButton type={IButtonType.main} {...button} style={styles.button} />}
    </>
  );
}

const styles = StyleSheet.create({
  comment: { height: 120 },
  commentText: { height: 118, textAlignVertical: 'top' },
  button: { marginTop: 8 },
});
