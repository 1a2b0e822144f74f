/*
 * Draws a panel that grows to a given height when it opens and shrinks to nothing when it closes.
 * Open, it holds the spoken phrases, a line saying that there are none, or an offer whose link
 * calls onOffer. The parent decides which through its props; the only state kept here is the
 * animated height.
 */
import { useEffect, useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { Gradient, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { EGeneralColors, ETextColors } from '@/components/theme';
import { ETextAlign, ETextColor, VeltoText } from '@/components/VeltoText';
import { isMotionReduced } from '@/platform/drawing/motion';
import type { Transcripts as Transcript } from '@/server/operations/models';
import texts from '@/texts/catalogue';

const { noTranscript, upSaleTranscription, upSaleButton } = texts.dashboard.settings.callRecords;
const OPEN_TIME = 150;

interface TranscriptsProps {
  phrases: NonNullable<Transcript['phrases']>;
  isOpen: boolean;
  /**
   * False shows the offer, whatever phrases holds; true with an empty list shows the noTranscript
   * line.
   */
  isAvailable: boolean;
  height: number;
  onOffer: () => void;
}

/** What was said, or where to get that. */
export function Transcripts({ phrases, isOpen, isAvailable, height, onOffer }: TranscriptsProps) {
  // The initializer runs once, so the same Animated.Value serves every render and the height
  // doesn't jump back to 0.
  const [shownHeight] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // The native driver can't animate a layout property such as height, so it is off. A new height
    // while the panel is open starts from where the panel stands now.
    Animated.timing(shownHeight, {
      toValue: isOpen ? height : 0,
      duration: isMotionReduced() ? 0 : OPEN_TIME,
      useNativeDriver: false,
    }).start();
  }, [shownHeight, isOpen, height]);

  const text = isAvailable ? (
    <>
      <ScrollView tabIndex={0} contentContainerStyle={styles.phrases}>
        {phrases.map(({ name, phrase }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: people repeat themselves, and the order stays
          <View key={`${index}:${name}_${phrase}`}>
            <VeltoText color={ETextColor.accent} style={styles.name}>
              {name}
            </VeltoText>
            <VeltoText style={styles.phrase}>{phrase}</VeltoText>
          </View>
        ))}
        {phrases.length === 0 && (
          <VeltoText textAlign={ETextAlign.center} style={styles.phrase}>
            {noTranscript}
          </VeltoText>
        )}
      </ScrollView>
      <Gradient reverse />
      <Gradient />
    </>
  ) : (
    <View style={styles.offer}>
      <VeltoImage name={TImage.ic_call_transcripts_grey} />
      <VeltoText textAlign={ETextAlign.center} style={styles.offerText}>
        {upSaleTranscription}
        <VeltoText color={ETextColor.link} onPress={onOffer}>
          {upSaleButton}
        </VeltoText>
      </VeltoText>
    </View>
  );
  // The content goes as soon as isOpen turns false, so what shrinks during the closing is an empty
  // panel.
  return <Animated.View style={[styles.panel, { height: shownHeight }]}>{isOpen && text}</Animated.View>;
}

const styles = StyleSheet.create({
  panel: { overflow: 'hidden' },
  phrases: { gap: 8, paddingHorizontal: 16, paddingVertical: 32 },
  name: { fontSize: 13, lineHeight: 18 },
  phrase: { fontSize: 17, lineHeight: 24, color: ETextColors.dark },
  offer: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 16 },
  offerText: { fontSize: 15, lineHeight: 20, color: EGeneralColors.secondary },
});
