/*
 * Draws one key, as a picture if its symbol has one and otherwise as a digit in the platform's
 * look, and reports the symbol when touched. Sizes are worked out once at load and shared by the
 * key and its face.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { touchableHOC, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { EGeneralColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { Device } from '@/services/Device';
import { spokenNames } from '@/texts/spoken';
import { ESymbols, type KeypadSymbol } from './ESymbols';

interface KeypadButtonProps {
  symbol: KeypadSymbol;
  disabled?: boolean;
  onPress: (symbol: KeypadSymbol) => void;
}

/**
 * A symbol missing here is drawn as a digit, so a new key that types none needs an entry.
 */
const images: Partial<Record<KeypadSymbol, TImage>> = {
  [ESymbols.fingerprint]: TImage.ic_fingerprint,
  [ESymbols.faceId]: TImage.ic_face_id_button,
  [ESymbols.backspace]: TImage.backspace,
};

/**
 * 1 and 0 have no letters, yet their empty line keeps its height of 12, so their digits stand
 * level with the others.
 */
const letters: Partial<Record<KeypadSymbol, string>> = {
  2: 'A B C',
  3: 'D E F',
  4: 'G H I',
  5: 'J K L',
  6: 'M N O',
  7: 'P Q R S',
  8: 'T U V',
  9: 'W X Y Z',
};

const AndroidDigit = ({ symbol }: { symbol: KeypadSymbol }) => (
  <View style={styles.face}>
    <VeltoText style={styles.androidDigit}>{symbol}</VeltoText>
  </View>
);

const IOSDigit = ({ symbol }: { symbol: KeypadSymbol }) => (
  <View style={[styles.face, styles.circle]}>
    <VeltoText style={styles.iosDigit}>{symbol}</VeltoText>
    <VeltoText style={styles.letters}>{letters[symbol]}</VeltoText>
  </View>
);

const Digit = Device.isIOS ? IOSDigit : AndroidDigit;

const Key = touchableHOC(({ symbol }: { symbol: KeypadSymbol }) => {
  const image = images[symbol];
  return image ? <VeltoImage name={image} style={styles.face} /> : <Digit symbol={symbol} />;
});

/** A key of the keypad. A disabled one leaves its place empty. */
export const KeypadButton = memo(function KeypadButton({ symbol, disabled, onPress }: KeypadButtonProps) {
  // The empty view has the size and margins of a key, so the neighbours don't move.
  if (disabled) return <View style={styles.key} />;
  // Pictures are read out by their spoken names, digits as themselves.
  return (
    <Key
      symbol={symbol}
      accessibilityLabel={spokenNames[images[symbol] ?? ''] ?? symbol}
      touchableHandler={() => onPress(symbol)}
      wrapperStyle={styles.key}
    />
  );
});

const isSmall = Device.isSE;
const height = isSmall ? 62 : 78;
/**
 * Keys are square on iOS, so half the height as radius makes a circle. Elsewhere the width stays
 * 78 even when the height drops to 62.
 */
const width = Device.isIOS ? height : 78;
/**
 * Three keys with their margins take 3 × (78 + 28) = 318 on a larger iOS screen and 3 × (62 + 24)
 * = 258 on a small one.
 */
const margins = Device.isIOS
  ? { marginVertical: isSmall ? 6 : 8, marginHorizontal: isSmall ? 12 : 14 }
  : { marginVertical: Device.isTight ? 4 : 8, marginHorizontal: isSmall ? 7 : 14 };

const styles = StyleSheet.create({
  key: {
    flexShrink: 1,
    alignItems: 'center',
    width,
    height,
    borderRadius: height / 2,
    overflow: 'hidden',
    ...margins,
  },
  face: { width, height, alignItems: 'center', justifyContent: 'center' },
  androidDigit: { fontSize: 32, lineHeight: 50, letterSpacing: -0.45, color: EGeneralColors.primary },
  circle: { borderWidth: 1, borderColor: EGeneralColors.primary, borderRadius: isSmall ? 35 : 44 },
  iosDigit: {
    fontSize: isSmall ? 26 : 38,
    lineHeight: isSmall ? 32 : 48,
    letterSpacing: -0.45,
    color: EGeneralColors.primary,
  },
  letters: { height: 12, fontSize: 9, lineHeight: 12, color: EGeneralColors.primary },
});
