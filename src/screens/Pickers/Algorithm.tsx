/*
 * Offers the calling algorithms as option cards, built from the current product's data. Each row
 * is first given its badge and its note, and a press then takes one of two ways: a row that needs
 * an alert opens the upsell dialog and changes nothing else, while any other row is marked and
 * handed to the caller's onSubmit. The help link below leads to the explanations.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ExtendedPlanAlert, PaidByPeriod } from '@/blocks/UpSale';
import { Page, Pressable, VeltoImage } from '@/components';
import { OkIcon } from '@/components/icons';
import { TImage } from '@/components/images';
import { EContactColors, EFontWeight, EGeneralColors, ETextColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { getCurrentProductInfo } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { EDialAlgorithms } from '@/texts/enums/dialAlgorithms';
import { algorithmItemDefault } from '@/texts/enums/dialOptions';
import { type AlgorithmRow, getAlgorithmRows } from './algorithmRows';
import { OptionCard } from './OptionCard';
import { useHandBack } from './useHandBack';

const { algorithm: algorithmTexts, receiveCall } = texts.group;
const { hit, new: isNew } = texts.employees.algorithmHints;

const Badge = ({ text, color }: { text: string; color: string }) => (
  <VeltoText style={[styles.badge, { color }]}>{text}</VeltoText>
);
const newBadge = <Badge text={isNew} color={EGeneralColors.primary} />;

/**
 * Partial, since an algorithm without an entry simply gets no badge.
 */
const badges: Partial<Record<EDialAlgorithms, typeof newBadge>> = {
  [EDialAlgorithms.parallel]: <Badge text={hit} color={EContactColors.deepOrange} />,
  [EDialAlgorithms.answ_calls]: newBadge,
  [EDialAlgorithms.talk_time]: newBadge,
};

/**
 * The alert is checked first, so a row that has both the alert and a paid service shows the plain
 * upsell text, not the price.
 */
const toOption = (row: AlgorithmRow) => ({
  ...row,
  badge: badges[row.code],
  note: row.needAlert ? (
    receiveCall.upSaleText
  ) : row.paidService ? (
    <PaidByPeriod isAlone service={row.paidService} />
  ) : undefined,
});

/** Chooses in which order the members of a group are called. */
export function Algorithm({ navigation, route: { params } }: ScreenProps<'Algorithm'>) {
  const info = useSelector(getCurrentProductInfo);
  // The params give just the starting mark; later choices live in this state. A caller that passes
  // no algorithm sees the default one marked.
  const [selectedCode, setSelectedCode] = useState(params.algorithm?.code ?? algorithmItemDefault.code);
  // Holds the dialog's text, and closing the dialog sets it back to undefined.
  const [alertText, setAlertText] = useState<string>();
  const handBack = useHandBack(navigation);

  const choose = ({ code, title, note, needAlert }: ReturnType<typeof toOption>) => {
    // Leaves before the mark moves and before onSubmit is called, so the earlier choice stays in
    // force. The title goes into the text to name the algorithm that was pressed.
    if (needAlert) return setAlertText(receiveCall.upSaleDescription(title));
    setSelectedCode(code);
    // Rows with an alert have already left, so the note passed on here is either the price element
    // or undefined, in spite of the string that toOption can also put there.
    handBack(() => params.onSubmit({ code, title, upSaleText: note }));
  };

  return (
    <Page title={algorithmTexts.title}>
      <OptionCard
        options={getAlgorithmRows(info).map(toOption)}
        selectedCode={selectedCode}
        renderMark={(isSelected) => isSelected && <OkIcon fill={EGeneralColors.primary} />}
        onChoose={choose}
      />
      <View style={styles.help}>
        <VeltoText style={styles.question}>{algorithmTexts.howAlgorithmWorks}</VeltoText>
        <Pressable
          accessibilityRole="link"
          onPress={() => navigation.navigate('AlgorithmsInfo')}
          style={styles.link}
        >
          <VeltoImage name={TImage.ic_info} style={styles.icon} />
          <VeltoText style={styles.linkText}>{algorithmTexts.algorithmDescription}</VeltoText>
        </Pressable>
      </View>
      <ExtendedPlanAlert description={alertText} onClose={() => setAlertText(undefined)} />
    </Page>
  );
}

/**
 * The link is at least 44 high, to be easy to hit with a finger although its icon and text are
 * lower.
 */
const styles = StyleSheet.create({
  badge: { minWidth: 26, marginRight: 8, fontSize: 13, lineHeight: 18, fontWeight: EFontWeight.bold },
  help: { alignItems: 'center' },
  question: { fontSize: 15, lineHeight: 20, textAlign: 'center', color: ETextColors.hint },
  link: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44, paddingHorizontal: 16 },
  icon: { width: 24, height: 24, tintColor: ETextColors.link },
  linkText: textStyles.link,
});
