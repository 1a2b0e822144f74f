import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ETextCategory, EViewColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';

interface CallRowProps {
  icon?: ReactNode;
  /** The small first line. */
  caption?: string | null;
  text?: string | null;
  /** At the right of the first line. */
  time?: string;
  /** At the right of the second. */
  duration?: string;
  style?: StyleProp<ViewStyle>;
}

/** One line of a call's course: who it is about, when, and for how long. */
export const CallRow = ({ icon, caption, text, time, duration, style }: CallRowProps) => (
  <View style={[styles.row, style]}>
    <View style={styles.icon}>{icon}</View>
    <View style={styles.lines}>
      <View style={styles.line}>
        <VeltoText category={ETextCategory.caption} style={[styles.caption, styles.shrinks]}>
          {caption}
        </VeltoText>
        {Boolean(time) && (
          <VeltoText category={ETextCategory.caption} style={styles.caption}>
            {time}
          </VeltoText>
        )}
      </View>
      {Boolean(text || duration) && (
        <View style={styles.line}>
          <VeltoText style={[styles.text, styles.shrinks]}>{text}</VeltoText>
          {Boolean(duration) && <VeltoText style={styles.text}>{duration}</VeltoText>}
        </View>
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  icon: { alignItems: 'center', justifyContent: 'center', width: 24, height: 18, marginRight: 16 },
  lines: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
  // Browsers would let a long SIP address push the time out of the card.
  shrinks: { flexShrink: 1, minWidth: 0 },
  caption: { fontVariant: ['tabular-nums'], color: EViewColors.statusBarOnboardingAndroid },
  text: { ...textStyles.row, fontVariant: ['tabular-nums'] },
});
