/*
 * Draws the value of a field that can't be edited, or the placeholder in its own colour when no
 * source has content. The count stands in a text of its own, so cutting a long value to
 * `numberOfLines` doesn't cut the count.
 */
import { Text } from 'react-native';
import { clearMarks } from '@/texts/format';
import { EGeneralColors } from '../theme';
import { styles } from './styles';
import type { VeltoTextInputProps } from './types';

type ReadOnlyValueProps = Pick<
  VeltoTextInputProps,
  | 'value'
  | 'defaultValue'
  | 'valueElement'
  | 'count'
  | 'placeholder'
  | 'placeholderTextColor'
  | 'numberOfLines'
  | 'style'
>;

export function ReadOnlyValue({
  value,
  defaultValue,
  valueElement,
  count,
  placeholder,
  placeholderTextColor = EGeneralColors.secondary,
  numberOfLines = 1,
  style,
}: ReadOnlyValueProps) {
  // With `||` an empty string also falls through to the next source. A filled `defaultValue` hides
  // `value`.
  const content = valueElement || clearMarks(defaultValue) || clearMarks(value);
  // `Boolean` keeps a count of 0 from being rendered as a bare 0 outside a Text.
  return (
    <>
      <Text numberOfLines={numberOfLines} style={[styles.input, styles.readOnly, style]}>
        {content || <Text style={{ color: placeholderTextColor }}>{placeholder}</Text>}
      </Text>
      {Boolean(count) && <Text style={styles.count}>{`(${count})`}</Text>}
    </>
  );
}
