/*
 * Turns the shared text input into a field that is pressed instead of typed in; the owner opens
 * the list in `onPress` and passes the choice back as `value`. Null or undefined shows the words
 * for nothing chosen, but an empty string is shown as it is.
 */
import { VeltoTextInput } from '@/components';
import { TImage } from '@/components/images';
import texts from '@/texts/catalogue';

interface ChoiceFieldProps {
  label: string;
  value?: string | null;
  icon: TImage;
  error?: string;
  onPress: () => void;
}

/** A field of an offer that opens a list to choose from. */
export const ChoiceField = ({ label, value, icon, error, onPress }: ChoiceFieldProps) => (
  <VeltoTextInput
    newStyle
    isTouchable
    editable={false}
    title={label}
    value={value ?? texts.global.notChosen}
    leftIcon={icon}
    rightIcon={TImage.dropdown}
    showError={Boolean(error)}
    errorText={error}
    onTouchablePress={onPress}
  />
);
