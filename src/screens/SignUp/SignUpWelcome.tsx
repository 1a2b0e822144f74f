/*
 * Introduces the service to a newcomer on one scrolling column of texts: a description, numbered
 * steps, a picture and a question with its answers. Everything comes from the catalogue, so the
 * page has no state, and its button does nothing but open SignUpInit.
 */
import { StyleSheet, View } from 'react-native';
import { IButtonType, Page, Promo, VeltoButton, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { EFontWeight, EGeneralColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { VeltoMarkerNumber } from './VeltoMarkerNumber';

/**
 * Each step is its own React key, so no two steps may have the same text. The same holds for the
 * answers below.
 */
const { title, description, steps, footer, submit } = texts.signUpWelcomeScreen;
/**
 * The first line of the footer is set in bold as the question and the rest follow as plain
 * paragraphs: of three lines, one is the question and two are answers.
 */
const [question, ...answers] = footer;

/** Tells somebody without an account what a virtual exchange is good for. */
export const SignUpWelcome = ({ navigation }: ScreenProps<'SignUpWelcome'>) => (
  <Page title={title} contentStyle={styles.content}>
    <VeltoImage name={TImage.sign_up_init_bg} resizeMode="cover" style={styles.background} />
    <View style={styles.promo}>
      <Promo hideSecondLine />
    </View>
    <VeltoText style={styles.text}>{description}</VeltoText>
    <View style={styles.steps}>
      {steps.map((step, index) => (
        <View key={step} style={styles.step}>
          <VeltoMarkerNumber number={index + 1} backgroundColor={EGeneralColors.primary} />
          <VeltoText style={[styles.text, styles.stepText]}>{step}</VeltoText>
        </View>
      ))}
    </View>
    <VeltoImage name={TImage.sign_up_image} style={styles.picture} />
    <VeltoText style={[styles.text, styles.question]}>{question}</VeltoText>
    {answers.map((answer) => (
      <VeltoText key={answer} style={styles.text}>
        {answer}
      </VeltoText>
    ))}
    <VeltoButton
      type={IButtonType.main}
      title={submit}
      onPress={() => navigation.navigate(IScreensNames.SignUpInit)}
      style={styles.button}
    />
  </Page>
);

/**
 * The background is positioned absolutely, so it takes no room in the column, and being drawn
 * first it lies behind the rest. In stepText, flex: 1 makes a long step wrap beside its marker
 * instead of running past the edge.
 */
const styles = StyleSheet.create({
  content: { paddingTop: Device.isSE ? 24 : 40 },
  // Phones would take a width in percent of the page without its sides.
  background: { position: 'absolute', top: 0, left: 0, right: 0, width: 'auto', height: 500 },
  promo: { alignItems: 'center' },
  text: textStyles.paragraph,
  steps: { gap: 12 },
  step: { flexDirection: 'row', gap: 12 },
  stepText: { flex: 1, paddingTop: 1 },
  picture: { alignSelf: 'center', width: 78, height: 78 },
  question: { fontWeight: EFontWeight.bold },
  button: { marginTop: 8 },
});
