/*
 * Arranges dots, message, keypad and link around one code entry. Keys on the screen and digit keys
 * heard by listenToDigitKeys meet in one press function, which sends sensor symbols to the caller
 * and the rest to the entry. The count, the error and the blocking come back from the entry, and
 * the page only shows them.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { NavBar, Page } from '@/components';
import { useHandler } from '@/components/hooks';
import { EGeneralColors, ETextCategory, ETextColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { listenToDigitKeys } from '@/platform/typing/digitKeys';
import { Device } from '@/services/Device';
import { CodeDots } from './CodeDots';
import { ESymbols, type KeypadSymbol } from './ESymbols';
import { Keypad } from './Keypad';
import type { CodeEntry } from './useCodeEntry';

interface CodePageProps {
  title: string;
  hidesBackButton?: boolean;
  instruction: string;
  /** What the code is for; an error takes its place. */
  description?: string;
  /**
   * Created by the caller, which thereby decides what happens with a finished code.
   */
  entry: CodeEntry;
  sensor?: ESymbols.fingerprint | ESymbols.faceId;
  /**
   * Without it a press on the sensor's key does nothing.
   */
  onSensorPress?: () => void;
  /**
   * Can't be pressed while the entry is blocked.
   */
  link?: { text: string; onPress: () => void };
}

/** The look of every screen that asks for the PIN code. */
export function CodePage({
  title,
  hidesBackButton,
  instruction,
  description,
  entry,
  sensor,
  onSensorPress,
  link,
}: CodePageProps) {
  const { animations, count, error, isBlocked } = entry;
  // The listener needs the mounted view itself, not just its props.
  const page = useRef<View>(null);

  // Sensor symbols branch off here, so the entry gets nothing but digits and backspace.
  const press = useHandler((symbol: KeypadSymbol) => {
    if (symbol === ESymbols.fingerprint || symbol === ESymbols.faceId) onSensorPress?.();
    else entry.press(symbol);
  });

  // What listenToDigitKeys returns serves as the cleanup, so the old listener ends before another
  // starts and when the page goes away.
  useEffect(() => (page.current ? listenToDigitKeys(page.current, press) : undefined), [press]);

  // Blocking covers the scroll area alone; the bar with the back button lies outside and stays
  // usable. The message sits in a live region, so screen readers speak an error when it replaces
  // the description.
  return (
    <Page header={null} scrolls={false} isEndClear background={EGeneralColors.primaryWATSBackground}>
      <View ref={page} tabIndex={-1} style={styles.page}>
        <NavBar title={title} hidesBackButton={hidesBackButton} />
        <ScrollView
          alwaysBounceVertical={false}
          aria-busy={isBlocked}
          pointerEvents={isBlocked ? 'none' : 'auto'}
          contentContainerStyle={styles.content}
        >
          <VeltoText category={ETextCategory.bodyLarge} style={styles.instruction}>
            {instruction}
          </VeltoText>
          <CodeDots count={count} animations={animations} />
          <View accessibilityLiveRegion="polite" style={styles.messageBox}>
            <VeltoText style={[styles.message, error ? styles.error : styles.description]}>
              {error || description}
            </VeltoText>
          </View>
          <Keypad sensor={sensor} canErase={count > 0} onPress={press} />
          <View style={styles.linkPlace}>
            {link && (
              <VeltoText
                onPress={isBlocked ? undefined : link.onPress}
                style={[styles.link, isBlocked && styles.blocked]}
              >
                {link.text}
              </VeltoText>
            )}
          </View>
        </ScrollView>
      </View>
    </Page>
  );
}

/**
 * Places are held open so that the keypad doesn't jump: minHeight 32 fits two message lines of 16,
 * and 44 fits a link of 26 + 2 × 9.
 */
const styles = StyleSheet.create({
  page: { flex: 1, outlineStyle: 'solid', outlineWidth: 0 },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: Device.isTight ? 0 : 24,
  },
  instruction: { lineHeight: 22, textAlign: 'center', color: ETextColors.hint },
  messageBox: {
    justifyContent: 'center',
    width: 312,
    maxWidth: '100%',
    minHeight: 32,
    marginBottom: Device.isTight ? 8 : 16,
  },
  message: { fontSize: 13, lineHeight: 16, textAlign: 'center', color: EGeneralColors.secondary },
  description: { paddingHorizontal: 24 },
  error: { color: EGeneralColors.error },
  linkPlace: { minHeight: 44, marginTop: Device.isTight ? 0 : 8 },
  link: { paddingVertical: 9, fontSize: 15, lineHeight: 26, textAlign: 'center', color: ETextColors.link },
  blocked: { opacity: 0.5 },
});
