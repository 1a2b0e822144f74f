/*
 * Draws the offer under a banner of steps: two blocks to be added and a button to go on. Each
 * block has its own flag here, and the button needs both. The flags stay inside this view; the
 * parent hears only of the final press through onSubmit and answers with isSending.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IButtonType, Page, VeltoButton, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { EFontWeight, EGeneralColors, EViewColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { OfferedPlan } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { TariffBlock } from './TariffBlock';

interface SignUpTariffViewProps {
  /**
   * Without a plan only the banner is drawn, so nothing can be submitted.
   */
  plan?: OfferedPlan;
  isSending: boolean;
  onSubmit: () => void;
}

/**
 * Mind the crossed names: the text called tariff heads the block filled from planInfo, while the
 * one called plan heads the block filled from tariffInfo. The latter is renamed to minutes because
 * the component has a prop called plan.
 */
const { title, headerText, tariff, plan: minutes } = texts.signUpTariffScreen;

/**
 * Marked as a header of the second level, so that a screen reader can find the two parts of the
 * offer.
 */
const Headline = ({ children }: { children: string }) => (
  <VeltoText accessibilityRole="header" aria-level={2} style={styles.headline}>
    {children}
  </VeltoText>
);

export function SignUpTariffView({ plan, isSending, onSubmit }: SignUpTariffViewProps) {
  // With one flag true and the other false the button stays disabled. Pressing an added block
  // again takes it out, which disables the button once more.
  const [blockSelected1, setBlockSelected1] = useState(false);
  const [blockSelected2, setBlockSelected2] = useState(false);

  return (
    <Page hidesBackButton title={title}>
      <View style={styles.banner}>
        <VeltoImage name={TImage.ic_warning_fill_white_blue} />
        <View style={styles.bannerTexts}>
          <VeltoText style={[styles.bannerText, styles.bannerTitle]}>{headerText.title}</VeltoText>
          {headerText.steps.map((step) => (
            <VeltoText key={step} style={styles.bannerText}>
              {step}
            </VeltoText>
          ))}
        </View>
      </View>
      {plan && (
        <>
          <Headline>{tariff}</Headline>
          <TariffBlock
            name={plan.planInfo.planName}
            hint={plan.planInfo.planText}
            price={plan.planInfo.planFee}
            isAdded={blockSelected1}
            onPress={() => setBlockSelected1(!blockSelected1)}
          />
          <Headline>{minutes}</Headline>
          <TariffBlock
            name={plan.tariffInfo.tariffName}
            description={plan.tariffInfo.tariffText1}
            hint={plan.tariffInfo.tariffText2}
            price={plan.tariffInfo.tariffFee}
            isAdded={blockSelected2}
            onPress={() => setBlockSelected2(!blockSelected2)}
          />
          <VeltoButton
            type={IButtonType.main}
            title={texts.global.next}
            disabled={!blockSelected1 || !blockSelected2}
            isLoading={isSending}
            onPress={onSubmit}
            style={styles.button}
          />
        </>
      )}
    </Page>
  );
}

/**
 * The headline's marginBottom of -4 takes 4 off the space that follows it, which draws each
 * headline closer to its own block.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 14,
    paddingHorizontal: 16,
    borderRadius: 12,
    backgroundColor: EViewColors.signUpHeaderBg,
  },
  bannerTexts: { flex: 1 },
  bannerText: { fontSize: 15, lineHeight: 22, color: EGeneralColors.white },
  bannerTitle: { marginBottom: 2, fontWeight: EFontWeight.bold },
  headline: { ...textStyles.heading, marginTop: 8, marginBottom: -4 },
  button: { marginTop: 8 },
});
