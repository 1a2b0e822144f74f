/*
 * Draws one region as a card: a head with title and fees, the rows of numbers, and a button for
 * more. A region without numbers keeps its card but shows a notice instead of fees and button. The
 * card holds no state: choices and the wish for more go up through callbacks, and a longer list
 * comes back down in the section.
 */
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/components';
import { EGeneralColors, EViewColors, StylesHelper, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { DidNumber } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { NumberRow } from './NumberRow';
import type { NumberSection } from './numberSections';

interface NumberSectionCardProps {
  section: NumberSection;
  chosen?: string;
  onChoose: (number: DidNumber) => void;
  /**
   * Takes no argument, as the owner has already bound it to the prefix of this section.
   */
  onShowMore: () => void;
}

const { selectNumber, numbersList, general } = texts.registrationStrings;

/** The free numbers of a region and what they cost. */
export function NumberSectionCard({ section, chosen, onChoose, onShowMore }: NumberSectionCardProps) {
  const { region_name, did_prefix, installCost, abonCost, numbers } = section;
  const hasNumbers = numbers.length > 0;
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <VeltoText accessibilityRole="header" aria-level={2} style={styles.title}>
          {numbersList.title(region_name, did_prefix)}
        </VeltoText>
        {hasNumbers && (
          <>
            <VeltoText style={styles.fee}>{general.addingFee(installCost, true)}</VeltoText>
            <VeltoText style={styles.fee}>{general.monthlyFee(abonCost, true)}</VeltoText>
          </>
        )}
      </View>
      <View style={styles.headLine} />
      {numbers.map((number) => (
        <View key={number.didNumber}>
          <NumberRow item={number} chosen={chosen} onPress={onChoose} />
          <View style={styles.line} />
        </View>
      ))}
      {hasNumbers ? (
        <Pressable accessibilityRole="button" onPress={onShowMore} style={styles.more}>
          <VeltoText style={styles.moreText}>{selectNumber.showMore}</VeltoText>
        </Pressable>
      ) : (
        <View style={styles.none}>
          <VeltoText style={styles.noneText}>{selectNumber.noResult}</VeltoText>
        </View>
      )}
    </View>
  );
}

/**
 * Where the number begins in a NumberRow: 16 of padding, 24 for the ring and a gap of 16 make 56.
 * The dividing lines and the button's text start there too, so a change to the row's measures has
 * to be repeated here.
 */
const TEXT_START = 56;

/**
 * A line between numbers is pulled up by its own height, so a row of 52 with its line still takes
 * 52 and not 53.
 */
const styles = StyleSheet.create({
  card: StylesHelper.whiteCard,
  head: { paddingTop: 13, paddingBottom: 12, paddingHorizontal: 16 },
  title: { ...textStyles.heading, marginBottom: 4 },
  fee: textStyles.note,
  headLine: { height: 1, marginLeft: 16, backgroundColor: EViewColors.lightBorder },
  line: { height: 1, marginTop: -1, marginLeft: TEXT_START, backgroundColor: EViewColors.lightBorder },
  more: { justifyContent: 'center', minHeight: 48, paddingLeft: TEXT_START, paddingRight: 16 },
  moreText: textStyles.link,
  none: { justifyContent: 'center', minHeight: 52, paddingHorizontal: 16 },
  noneText: { fontSize: 15, lineHeight: 20, color: EGeneralColors.secondary },
});
