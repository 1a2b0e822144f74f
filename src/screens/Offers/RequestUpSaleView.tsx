/*
 * Presents the integrations offer from top to bottom: descriptions, logos, a link to details, the
 * advantages and the contact form. The texts are fixed for the module, while everything that
 * changes comes from the request object. The page is busy while the request is being sent, and the
 * button waits until it is ready.
 */
import { StyleSheet, View } from 'react-native';
import { IButtonType, Page, VeltoButton, VeltoImage, VeltoSeparator } from '@/components';
import { TImage } from '@/components/images';
import { ETextColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';
import { offerStyles } from './offerStyles';
import { SalesRequestFields } from './SalesRequestFields';
import type { SalesRequest } from './useSalesRequest';

const offer = texts.requestSubscribe.upSale.integrations;

/**
 * The names double as React keys, so each picture may stand here only once.
 */
const logos = [
  TImage.api_integration_1,
  TImage.api_integration_2,
  TImage.api_integration_3,
  TImage.api_integration_4,
  TImage.api_integration_5,
];

/**
 * The bullet and its text are separate elements in a row, and the text takes the remaining width,
 * so wrapped lines stay beside the bullet instead of running under it. Items are keys and have to
 * differ.
 */
const VeltoUnorderedList = ({ title, list }: { title: string; list: readonly string[] }) => (
  <View style={styles.list}>
    <VeltoText style={offerStyles.text}>{title}</VeltoText>
    {list.map((item) => (
      <View key={item} style={styles.item}>
        <VeltoText style={offerStyles.text}>•</VeltoText>
        <VeltoText style={[offerStyles.text, styles.itemText]}>{item}</VeltoText>
      </View>
    ))}
  </View>
);

interface RequestUpSaleViewProps {
  request: SalesRequest;
  onDetails: () => void;
}

/**
 * The hint follows phoneError directly and disappears with it. The 11 and 15 only shape the error
 * message; changing them here doesn't change what request.checkPhone accepts.
 */
export const RequestUpSaleView = ({ request, onDetails }: RequestUpSaleViewProps) => (
  <Page title={offer.integration} isBusy={request.isSending}>
    <VeltoText style={offerStyles.text}>{offer.description1}</VeltoText>
    <VeltoSeparator />
    <VeltoText style={offerStyles.text}>{offer.description2}</VeltoText>
    <View style={styles.logos}>
      {logos.map((name) => (
        <VeltoImage key={name} name={name} />
      ))}
    </View>
    <VeltoText style={styles.link} onPress={onDetails}>
      {offer.moreDetails}
    </VeltoText>
    <VeltoUnorderedList title={offer.description3} list={offer.advantages} />
    <SalesRequestFields request={request} phoneErrorText={texts.global.lengthValidationMessage(11, 15)} />
    {request.phoneError && (
      <>
        <VeltoText style={offerStyles.secondary}>{offer.phoneHint}</VeltoText>
        <VeltoSeparator />
      </>
    )}
    <VeltoButton
      type={IButtonType.main}
      title={offer.submitRequest}
      disabled={!request.isReady}
      onPress={request.submit}
      style={offerStyles.submit}
    />
  </Page>
);

/**
 * The logos may wrap on narrow screens. Without alignSelf the link would stretch over the full
 * width and answer presses beside its words.
 */
const styles = StyleSheet.create({
  logos: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 8 },
  link: {
    alignSelf: 'flex-start',
    fontSize: 15,
    lineHeight: 22,
    textDecorationLine: 'underline',
    color: ETextColors.link,
  },
  list: { gap: 8 },
  item: { flexDirection: 'row', gap: 8 },
  itemText: { flex: 1 },
});
