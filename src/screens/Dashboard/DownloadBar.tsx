/*
 * Draws a bar with the percentage of an update's download, and nothing before it starts or once it
 * is complete.
 */
import { StyleSheet, View } from 'react-native';
import { EGeneralColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { updates } from '@/platform/builds/updates';
import { ownColors } from '@/platform/drawing/ownColors';
import texts from '@/texts/catalogue';

/** How far a new version has been downloaded. */
export function DownloadBar() {
  const progress = updates.useProgress();
  if (progress === undefined || progress >= 1) return null;
  // Rounded once for both the width and the text, so they agree: 0.426 gives 43. From 0.995 on it
  // shows 100 while the bar is still there.
  const percent = Math.round(progress * 100);
  return (
    <View style={styles.bar}>
      <View style={[styles.part, { width: `${percent}%` }]} />
      <VeltoText style={styles.text}>{texts.dashboard.home.update.downloaded(percent)}</VeltoText>
    </View>
  );
}

/**
 * The filled part is positioned absolutely and comes before the text, so it grows beneath the
 * words without moving them.
 */
const styles = StyleSheet.create({
  bar: { ...ownColors, justifyContent: 'center', height: 40, backgroundColor: EGeneralColors.secondary },
  part: { position: 'absolute', top: 0, bottom: 0, left: 0, backgroundColor: EGeneralColors.primary },
  text: { textAlign: 'center', color: EGeneralColors.white },
});
