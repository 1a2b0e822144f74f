/*
 * Asks for the card's limit and passes what the form submits straight to `sign`, which also works
 * from this route's params; the page stays busy while signing runs.
 */
import { StyleSheet } from 'react-native';
import { Page } from '@/components';
import { textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import texts from '@/texts/catalogue';
import { CardLimitForm } from './CardLimitForm';
import { useCardSign } from './useCardSign';
import { useCardsExit } from './useCardsExit';

/** The first step of binding a card: its limit. */
export function AddCard({ navigation, route: { params } }: ScreenProps<'AddCard'>) {
  // The params may be absent, which is why the title below falls back to the common one.
  const { sign, isSigning } = useCardSign(navigation, params);
  useCardsExit(navigation);
  return (
    <Page title={params?.pageTitle ?? texts.payments.addCard} isBusy={isSigning}>
      <VeltoText style={styles.text}>{texts.payments.setLimit}</VeltoText>
      <CardLimitForm onSubmit={sign} />
    </Page>
  );
}

/**
 * Only the text above the form is styled here.
 */
const styles = StyleSheet.create({
  text: { ...textStyles.paragraph, marginVertical: 8, textAlign: 'center' },
});
