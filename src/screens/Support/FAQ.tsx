/*
 * Lists the catalogue's questions as rows that unfold their answers. The state holds the positions
 * of the open rows, and a press adds or removes its own without touching the others.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Page, Pressable, SettingsGroup, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { EFontWeight, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';

/**
 * Lines the answers up with the questions: the row's padding of 16, 24 for the icon and the gap of
 * 16 make 56. A change to the row's spacing needs a change here.
 */
const TEXT_START = 56;

/** Questions that open their answers; several may be open at once. */
export function FAQ() {
  const [opened, setOpened] = useState<readonly number[]>([]);
  // With [0, 2] open, a press on row 2 leaves [0] and a press on row 1 gives [0, 2, 1]. The order
  // does not matter, as rows are looked up with includes.
  const toggleRowState = (at: number) =>
    setOpened((open) => (open.includes(at) ? open.filter((other) => other !== at) : [...open, at]));

  return (
    <Page title={texts.support.faqShortTitle}>
      <SettingsGroup textStart={TEXT_START}>
        {texts.support.faq.map(({ question, answer }, at) => {
          const isOpen = opened.includes(at);
          return (
            <View key={question}>
              <Pressable aria-expanded={isOpen} onPress={() => toggleRowState(at)} style={styles.row}>
                <VeltoImage name={isOpen ? TImage.icon_faq_minus : TImage.icon_faq_plus} />
                <VeltoText style={styles.question}>{question}</VeltoText>
              </Pressable>
              {isOpen && <VeltoText style={styles.answer}>{answer}</VeltoText>}
            </View>
          );
        })}
      </SettingsGroup>
    </Page>
  );
}

const text = textStyles.paragraph;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 52,
    paddingVertical: 12,
    paddingHorizontal: 16,
  },
  question: { ...text, flex: 1, fontWeight: EFontWeight.bold },
  answer: { ...text, paddingLeft: TEXT_START, paddingRight: 16, paddingBottom: 16 },
});
