/*
 * Presents a paid reports service with a slogan, an introduction and numbered answers, then shows
 * either a note that it is connected or a button with its price. The button's state follows the
 * service entry that `PaidService` hands over. A press reports the attempt and passes an action to
 * `connect`, and the page is busy until that ends.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ConnectedNote, PaidService, useConnectOption } from '@/blocks/UpSale';
import { IButtonType, Page, VeltoButton } from '@/components';
import { EFontWeight, EGeneralColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { NavigationService } from '@/navigation/NavigationService';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { switchBALoader } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { Device } from '@/services/Device';
import { businessAnalyticsAC } from '@/store/actionCreatorIndex';
import { isSubscribed } from '@/store/product/options';
import { getProductId } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IServices } from '@/texts/enums/services';
import { offerStyles } from './offerStyles';

const { upSaleTitle, slogan, upSaledDscription, upSaleButton } = texts.businessAnalyticsLight;
/**
 * The first text stands alone and the rest are numbered from 1: the answer at index 0 is drawn as
 * "1. " and its trimmed text. The answers also serve as keys, so they must differ.
 */
const [introduction, ...answers] = upSaledDscription;

/** Offers the reports about quality, losses and recalls, and opens them once they are connected. */
export function BusinessAnalyticsUpSale({ navigation }: ScreenProps<'BusinessAnalyticsUpSale'>) {
  const productId = useSelector(getProductId);
  const { connect, isConnecting } = useConnectOption({
    loader: switchBALoader,
    code: IServices.BA_LITE,
    // Not every tab has the reports: the offer closes, and they open where they are.
    navigation,
    onDone: () => NavigationService.navigate('BusinessAnalytics'),
  });

  // The button stays disabled until the service entry has a code, and until then it bears the
  // general subscribe text, as there is no fee to name. A null fee is passed to the price text as
  // undefined.
  const subscribe = () => {
    // Returns before the report, so a press without a chosen exchange is not counted as an
    // attempt.
    if (!productId) return;
    AnalyticsService.reportEvent(TEvent.BA_Add);
    connect(businessAnalyticsAC.switchBusinessAnalytics({ productId, status: true }));
  };

  return (
    <Page title={upSaleTitle} isBusy={isConnecting}>
      <View style={styles.panel}>
        <VeltoText style={styles.slogan}>{slogan}</VeltoText>
      </View>
      <VeltoText style={offerStyles.text}>{introduction}</VeltoText>
      {answers.map((answer, at) => (
        <VeltoText key={answer} style={offerStyles.text}>
          {`${at + 1}. ${answer.trim()}`}
        </VeltoText>
      ))}
      <PaidService code={IServices.BA_LITE}>
        {(service) =>
          isSubscribed(service) ? (
            <ConnectedNote />
          ) : (
            <VeltoButton
              type={IButtonType.main}
              title={service.code ? upSaleButton(service.service_fee ?? undefined) : texts.global.subscribe}
              disabled={!service.code}
              onPress={subscribe}
            />
          )
        }
      </PaidService>
    </Page>
  );
}

/**
 * Font size and line height change together: 20 on 28 for `Device.isSE`, otherwise 24 on 32, which
 * leaves 8 between the lines in both cases. The panel has a minimum height and no fixed one, so a
 * slogan that wraps further can stretch it.
 */
const styles = StyleSheet.create({
  panel: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 144,
    padding: 16,
    borderRadius: 12,
    backgroundColor: EGeneralColors.primary,
  },
  slogan: {
    // The first line must fit the narrowest phones.
    fontSize: Device.isSE ? 20 : 24,
    lineHeight: Device.isSE ? 28 : 32,
    fontWeight: EFontWeight.bold,
    textAlign: 'center',
    color: EGeneralColors.white,
  },
});
