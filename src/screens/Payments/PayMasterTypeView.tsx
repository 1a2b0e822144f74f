/*
 * Lists the ways of paying, with a button that goes on with the selected one and a note about it.
 * The selection isn't taken from chosen as it stands: it is checked against the ways listed for
 * the card, and the result feeds the list, the button's title, the note and onPay alike. Hence the
 * way that is highlighted is also the one handed on.
 */
import { StyleSheet } from 'react-native';
import { IButtonType, Page, VeltoButton } from '@/components';
import { TImage } from '@/components/images';
import { textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { PaymentCard } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { EPaymentType } from '@/texts/enums/payments';
import { isZero, toLocale } from './amount';
import { CardList, listWays } from './CardList';

interface PayMasterTypeViewProps {
  amount: string;
  chosen?: EPaymentType | null;
  onChoose: (paymentType: EPaymentType) => void;
  card?: PaymentCard;
  isCardLoading: boolean;
  isPaying: boolean;
  onRefresh: () => void;
  onPay: (paymentType: EPaymentType) => void;
  onOpenMyCards: () => void;
}

const { payMaster, global } = texts;
const { descriptionTypes } = payMaster;

/**
 * Only sbp and reRoll have a text of their own; the rest share one, and the satisfies check makes
 * a new way fail the build until it is sorted in.
 */
const getNote = (paymentType: EPaymentType) => {
  if (paymentType === EPaymentType.sbp || paymentType === EPaymentType.reRoll) {
    return descriptionTypes[paymentType];
  }
  paymentType satisfies EPaymentType.manual | EPaymentType.auto | EPaymentType.native;
  return descriptionTypes.another;
};

/**
 * The no-break space in the button's title keeps the rouble sign on the same line as its sum.
 */
export function PayMasterTypeView(props: PayMasterTypeViewProps) {
  const { amount, chosen, card, isCardLoading } = props;
  const ways = listWays(card);
  // The card may have been removed since, or its automatic payment switched on. No list offers the phone's wallet.
  const isOffered =
    isCardLoading || chosen === EPaymentType.native || ways.some(({ paymentType }) => paymentType === chosen);
  // With auto chosen and the card gone, the list has no auto, so SBP is selected and handed to
  // onPay. While the card loads the choice is kept, or the selection would jump to SBP and back.
  // The parent's chosen isn't changed by this.
  const paymentType = chosen && isOffered ? chosen : EPaymentType.sbp;

  return (
    <Page
      title={payMaster.titleType}
      rightNavBarItem={{ icon: TImage.ic_settings, onPress: props.onOpenMyCards }}
      onRefresh={props.onRefresh}
    >
      <CardList
        ways={ways}
        paymentType={paymentType}
        setPaymentType={props.onChoose}
        isLoading={isCardLoading}
      />
      <VeltoButton
        type={IButtonType.main}
        title={
          paymentType === EPaymentType.reRoll
            ? global.continue
            : `${payMaster.continue} ${toLocale(amount)}\u00a0₽`
        }
        disabled={isZero(amount)}
        isLoading={props.isPaying}
        onPress={() => props.onPay(paymentType)}
      />
      {/* A line doesn't end within "web-страница". */}
      <VeltoText style={styles.note}>{getNote(paymentType).replace('-', '-\u2060')}</VeltoText>
    </Page>
  );
}

const styles = StyleSheet.create({
  note: { ...textStyles.note, textAlign: 'center' },
});
