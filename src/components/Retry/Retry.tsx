import { memo } from 'react';
import { StyleSheet, Text, type TouchableOpacityProps } from 'react-native';
import texts from '@/texts/catalogue';
import { ETextColors } from '../theme';
import { TouchableOpacity } from '../touchables';

interface RetryProps extends TouchableOpacityProps {
  /** Says by itself what failed and that a press tries again. */
  text?: string;
}

/** Stands in place of content that could not be loaded. */
export const Retry = memo(function Retry({ text, ...props }: RetryProps) {
  return (
    <TouchableOpacity accessibilityRole="button" style={styles.box} {...props}>
      <Text style={styles.text}>{text ?? texts.retry.title}</Text>
      {!text && <Text style={styles.text}>{texts.retry.tryAgain}</Text>}
    </TouchableOpacity>
  );
});

const styles = StyleSheet.create({
  box: { padding: 16 },
  text: { fontSize: 15, lineHeight: 22, textAlign: 'center', color: ETextColors.hint },
});
