/*
 * Shows the stored card with its next charge and lets the user switch the automatic payment off. A
 * press leads through `ask` to a confirmation, and only that runs `disable`, which sends the card
 * with `active` turned to false; when the order is done the screen goes back. Opening it starts no
 * reading: it draws what the store holds, and a refresh asks for the card again.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Page, Pressable, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { EFontWeight, ETextCategory, ETextColor, StylesHelper } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { paymentsAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import { getCardInfo } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { getLastCardNumbers } from '@/texts/format';
import { askToConfirm } from './askToConfirm';
import { editAutoPaymentLoader, isStatusChanged, switchRecognition } from './autoPaymentEdit';
import { CardPicture } from './Card';
import { getCardType, getPeriod } from './paymentTypes';

const { payMaster, global } = texts;

/** The automatic payment that is on, and the way to switch it off. */
export function AutoPaymentDetail({ navigation }: ScreenProps<'AutoPaymentDetail'>) {
  const dispatch = useDispatch();
  const card = useSelector(getCardInfo);
  // May be empty, for want of a card or of a known network; the row then shows a general card
  // picture instead of a mark.
  const network = getCardType(card?.cardNum);
  // Shares its loader with AutoPaymentForm but judges the answer by the change of status, as no
  // sums are edited here.
  const { send, isSending } = useSend({
    loader: editAutoPaymentLoader,
    isAccepted: isStatusChanged,
    order: { recognition: switchRecognition },
    onDone: navigation.goBack,
  });

  // The card goes out whole with one field replaced: critBal 100, autoPay 500, active true is sent
  // as 100, 500, false. onlyChangeStatus tells the action that the rest is unchanged.
  const disable = () => {
    // The button is drawn only with a card, but the type still allows none. The card sent is the
    // one from the render in which the button was pressed, even if a refresh ends while the
    // question is open.
    if (!card) return;
    send(
      paymentsAC.startEditAutoPayment({
        cardInfo: { ...card, active: false },
        loader: editAutoPaymentLoader,
        onlyChangeStatus: true,
      }),
    );
  };
  const ask = () =>
    askToConfirm({
      title: `${payMaster.autoPaymentDisable}?`,
      question: payMaster.autoPaymentDisableSubmit,
      action: global.disable,
      onConfirm: disable,
    });

  // Without a card the page is empty but can still be refreshed. A missing sum shows as 0, and a
  // missing period or number as an empty text.
  return (
    <Page
      title={payMaster.autoPaymentDetail}
      onRefresh={() => dispatch(paymentsAC.loadAutoPaymentCardInfoStart())}
      isBusy={isSending}
    >
      {card && (
        <>
          <View style={styles.card}>
            {network ? (
              <CardPicture type={network} />
            ) : (
              <VeltoImage name={TImage.ic_credit_card} style={styles.picture} />
            )}
            <View style={styles.texts}>
              <VeltoText category={ETextCategory.overline} color={ETextColor.primary}>
                {`${payMaster.types.card.title} ${getLastCardNumbers(card.cardNum) ?? ''}`}
              </VeltoText>
              <VeltoText category={ETextCategory.caption} color={ETextColor.inactive}>
                {payMaster.nextPay(card.autoPay ?? 0, getPeriod(card.period) ?? '')}
              </VeltoText>
            </View>
          </View>
          <VeltoText category={ETextCategory.caption} color={ETextColor.secondary} style={styles.note}>
            {payMaster.autoPaymentDetailDescription}
          </VeltoText>
          <Pressable onPress={ask} style={styles.disable}>
            <VeltoText color={ETextColor.warning} weight={EFontWeight.bold} style={styles.disableText}>
              {payMaster.autoPaymentDisable}
            </VeltoText>
          </Pressable>
        </>
      )}
    </Page>
  );
}

/**
 * A mark is 28 high, and 28 + 2 × 16 = 60, so minHeight keeps the row at 64 unless the texts need
 * more; the general picture, 64 high, makes it at least 96. The automatic top margin of `disable`
 * takes up the free height above the button.
 */
const styles = StyleSheet.create({
  card: {
    ...StylesHelper.whiteCard,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 64,
    padding: 16,
  },
  picture: { width: 64, height: 64 },
  texts: { flex: 1 },
  note: { textAlign: 'center' },
  disable: { alignItems: 'center', justifyContent: 'center', minHeight: 44, marginTop: 'auto' },
  disableText: { fontSize: 15, lineHeight: 20 },
});
