/*
 * Lays out four rows of three keys and passes the pressed symbol up unchanged, keeping no state.
 */
import { StyleSheet, View } from 'react-native';
import { ESymbols, type KeypadSymbol } from './ESymbols';
import { KeypadButton } from './KeypadButton';

interface KeypadProps {
  /** Without it the sensor's place stays empty. */
  sensor?: ESymbols.fingerprint | ESymbols.faceId;
  canErase: boolean;
  onPress: (symbol: KeypadSymbol) => void;
}

/**
 * The first symbol of a row is also its React key, so it must differ between rows.
 */
const rows: KeypadSymbol[][] = [
  ['1', '2', '3'],
  ['4', '5', '6'],
  ['7', '8', '9'],
];

/**
 * Without a sensor the fingerprint symbol merely fills the slot with a disabled key, which keeps
 * the 0 in the middle column.
 */
export const Keypad = ({ sensor, canErase, onPress }: KeypadProps) => (
  <View style={styles.keypad}>
    {rows.map((row) => (
      <View key={row[0]} style={styles.row}>
        {row.map((symbol) => (
          <KeypadButton key={symbol} symbol={symbol} onPress={onPress} />
        ))}
      </View>
    ))}
    <View style={styles.row}>
      <KeypadButton symbol={sensor ?? ESymbols.fingerprint} disabled={!sensor} onPress={onPress} />
      <KeypadButton symbol="0" onPress={onPress} />
      <KeypadButton symbol={ESymbols.backspace} disabled={!canErase} onPress={onPress} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  // A page enlarged to twice its size has less room than the keys ask for.
  keypad: { maxWidth: '100%' },
  row: { flexDirection: 'row' },
});
