import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TImage } from '../images';
import { Page, type PageProps } from '../Page';
import { textStyles } from '../theme';
import { VeltoImage } from '../VeltoImage';
import { VeltoText } from '../VeltoText';

export interface ResultPageProps extends Omit<PageProps, 'scrolls' | 'contentStyle'> {
  /** `TImage.ic_warning` for a failure or a refusal. */
  image?: TImage;
  imageSize?: number;
  /** What came of it, in a few words. */
  result: string;
  /** What follows from it. */
  details?: ReactNode;
  /** Below the texts: a phone number, for example. */
  children?: ReactNode;
}

type ResultProps = Pick<ResultPageProps, 'image' | 'imageSize' | 'result' | 'details' | 'children'>;

/** The same within a page that stays: in one of its tabs. The parent gives it its place. */
export const Result = ({
  image = TImage.ic_success,
  imageSize = 96,
  result,
  details,
  children,
}: ResultProps) => (
  <>
    <VeltoImage name={image} style={{ width: imageSize, height: imageSize }} />
    <View aria-live="polite" style={styles.texts}>
      <VeltoText accessibilityRole="header" aria-level={2} style={styles.result}>
        {result}
      </VeltoText>
      {Boolean(details) && <VeltoText style={styles.details}>{details}</VeltoText>}
      {children}
    </View>
  </>
);

/**
 * Tells how something ended: paid, connected, sent or refused. The buttons that lead on stay at the bottom.
 *
 *     <ResultPage
 *       title="Пополнение счета"
 *       image={TImage.ic_warning}
 *       result="Не удалось совершить оплату"
 *       details="Попробуйте повторить платёж"
 *       footer={<VeltoButton type={IButtonType.main} title="Повторить платёж" onPress={pay} />}
 *     />
 */
export const ResultPage = ({
  image,
  imageSize,
  result,
  details,
  children,
  ...pageProps
}: ResultPageProps) => (
  <Page {...pageProps} contentStyle={[styles.content, !pageProps.footer && styles.withoutFooter]}>
    <Result {...{ image, imageSize, result, details }}>{children}</Result>
  </Page>
);

const styles = StyleSheet.create({
  // Centred 24 above the middle of what header and buttons leave.
  content: { alignItems: 'center', justifyContent: 'center', gap: 24, paddingBottom: 48 },
  withoutFooter: { paddingBottom: 64 },
  texts: { alignSelf: 'stretch', alignItems: 'center', gap: 12 },
  result: { ...textStyles.title, textAlign: 'center' },
  details: { ...textStyles.paragraph, textAlign: 'center' },
});
