import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable, Retry } from '@/components';
import { ChevronBoldIcon } from '@/components/icons';
import { EGeneralColors, StylesHelper, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';

export interface ReportCardProps {
  title: string;
  subtitle: string;
  /** Opens the whole report. Without it the card is all there is. */
  onPress?: () => void;
  /** Whether there are figures to open: before the first answer and without calls there are none. */
  hasFigures?: boolean;
  /** Given when the report has failed. */
  onRetry?: () => void;
  /** Whether it has ever come. If not, a failure leaves nothing to show: zeros would tell of calls. */
  hasAnswer: boolean;
  children: ReactNode;
}

/** One report in short. */
export function ReportCard(props: ReportCardProps) {
  const { title, subtitle, onPress, hasFigures, onRetry, hasAnswer, children } = props;
  const titles = (
    <View style={styles.column}>
      <VeltoText accessibilityRole={onPress ? undefined : 'header'} style={styles.title}>
        {title}
      </VeltoText>
      <VeltoText style={styles.subtitle}>{subtitle}</VeltoText>
    </View>
  );
  return (
    <View style={styles.card}>
      {onPress ? (
        <Pressable disabled={!hasFigures} onPress={onPress} style={styles.header}>
          {titles}
          <View style={styles.chevron}>{hasFigures && <ChevronBoldIcon />}</View>
        </Pressable>
      ) : (
        <View style={styles.header}>{titles}</View>
      )}
      {onRetry && <Retry onPress={onRetry} style={styles.retry} />}
      {(!onRetry || hasAnswer) && children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...StylesHelper.elevationLevel1,
    padding: 16,
    borderRadius: 15,
    backgroundColor: EGeneralColors.white,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  retry: { marginTop: 12 },
  // Its room is kept before it comes: the titles would break anew and push the cards below down.
  chevron: { width: 24, marginRight: -6 },
  column: { flex: 1, alignItems: 'flex-start' },
  title: textStyles.heading,
  subtitle: textStyles.note,
});
