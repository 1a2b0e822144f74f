import { Text } from 'react-native';
import { styles } from './styles';
import { EErrorStyleType, type ErrorLineProps } from './types';

const looks = { [EErrorStyleType.login]: styles.loginError, [EErrorStyleType.card]: styles.cardError };

/** The line under a field that says what is wrong with its value. */
export function ErrorLine({ id, errorText, showError, errorStyleType }: ErrorLineProps & { id: string }) {
  if (!showError || !errorText) return null;
  return (
    <Text id={id} aria-live="polite" style={[styles.error, errorStyleType && looks[errorStyleType]]}>
      {errorText}
    </Text>
  );
}
