import { Text } from 'react-native';
import { styles } from './styles';
import { EErrorStyleType, type ErrorLineProps } from './types';

/** The line under a field that says what is wrong with its value. */
export function ErrorLine({ id, errorText, showError, errorStyleType }: ErrorLineProps & { id: string }) {
  if (!showError || !errorText) return null;
  return (
    <Text
      id={id}
      aria-live="polite"
      style={[styles.error, errorStyleType === EErrorStyleType.login && styles.loginError]}
    >
      {errorText}
    </Text>
  );
}
