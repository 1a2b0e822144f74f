/*
 * Lays out one filter page from top to bottom as a header, the caller's content and a row of
 * buttons, and adapts its bottom to the keyboard. The content view's ref goes to useKeyboard,
 * whose keyboardTop decides both the safe-area edges and, together with hidesButtons, whether the
 * buttons are drawn.
 */
import { type ComponentProps, type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Edge, SafeAreaView } from 'react-native-safe-area-context';
import { AndroidButtons, AndroidHeader } from '@/components';
import { useKeyboard } from '@/components/hooks';
import { EGeneralColors } from '@/components/theme';

const sides: readonly Edge[] = ['left', 'right'];
const sidesAndBottom: readonly Edge[] = [...sides, 'bottom'];

/**
 * Whatever else AndroidButtons takes is accepted too and reaches it through the rest props.
 */
interface FilterModalProps extends ComponentProps<typeof AndroidButtons> {
  title: string;
  onClose: () => void;
  /** As long as the keyboard is open. */
  hidesButtons: boolean;
  children: ReactNode;
}

/** A page of the filter that fills an Android screen. */
export function FilterModal({ title, onClose, hidesButtons, children, ...buttons }: FilterModalProps) {
  const page = useRef<View>(null);
  const { keyboardTop } = useKeyboard(page);
  // Compared with undefined and not tested for truthiness, so a keyboardTop of 0 still counts as
  // an open keyboard.
  const hasKeyboard = keyboardTop !== undefined;
  return (
    // The keyboard covers the system's strip.
    <SafeAreaView edges={hasKeyboard ? sides : sidesAndBottom} style={styles.modal}>
      <SafeAreaView edges={['top']} style={styles.header}>
        <AndroidHeader title={title} onBack={onClose} />
      </SafeAreaView>
      <View ref={page} style={styles.page}>
        {children}
      </View>
      {!(hidesButtons && hasKeyboard) && <AndroidButtons {...buttons} />}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  modal: { flex: 1, backgroundColor: EGeneralColors.white },
  header: { backgroundColor: EGeneralColors.primaryWATSBackground },
  page: { flex: 1 },
});
