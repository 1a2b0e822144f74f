import { useRef } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { pressArea } from '@/platform/presses/pressArea';
import { holdCaret } from '@/platform/typing/caret';
import { EFontWeight, EGeneralColors, ETextColors } from '../theme';

export interface AmountInputProps {
  /** As shown: with its groups of digits. */
  value: string;
  /** What a screen reader calls it. */
  label: string;
  onChangeText: (typed: string) => void;
  onSubmit?: () => void;
}

/** A sum in large digits, followed by its sign. A press anywhere beside them goes on with typing. */
export function AmountInput({ value, label, onChangeText, onSubmit }: AmountInputProps) {
  const input = useRef<TextInput>(null);
  return (
    <View {...pressArea(() => input.current?.focus())} style={styles.area}>
      <View style={styles.number}>
        {/* A text field has no width of its own: this unseen copy lends it the sum's. */}
        <Text aria-hidden numberOfLines={1} style={[styles.text, styles.copy]}>
          {value}
        </Text>
        <TextInput
          ref={input}
          accessibilityLabel={label}
          value={value}
          onChangeText={(typed) => {
            holdCaret(typed);
            onChangeText(typed);
          }}
          onSubmitEditing={onSubmit}
          keyboardType="number-pad"
          returnKeyType="done"
          autoFocus
          selectTextOnFocus
          selectionColor={EGeneralColors.primary}
          style={[styles.text, styles.input]}
        />
      </View>
      <Text style={[styles.text, styles.sign]}>₽</Text>
    </View>
  );
}

const CARET_ROOM = 4;

const styles = StyleSheet.create({
  area: { flexDirection: 'row', justifyContent: 'center', alignSelf: 'stretch', paddingVertical: 4 },
  number: { flexShrink: 1 },
  text: { fontSize: 40, lineHeight: 48, fontWeight: EFontWeight.bold, color: ETextColors.dark },
  copy: { paddingHorizontal: CARET_ROOM, opacity: 0 },
  input: {
    ...StyleSheet.absoluteFill,
    paddingVertical: 0,
    paddingHorizontal: CARET_ROOM,
    textAlign: 'center',
    outlineWidth: 0,
  },
  sign: { marginLeft: 4, fontWeight: EFontWeight.regular },
});
