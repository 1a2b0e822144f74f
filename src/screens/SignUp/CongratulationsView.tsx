/*
 * Shows the fees of a new customer as a card of rows, with a button to pay now and one to pay
 * later. It has no state and does no sums: the amounts, the progress and the permission to go back
 * come from the parent, and a press only reports which way was chosen. Rows for the plan and for
 * the chosen number appear only when there is something to show.
 */
import { StyleSheet, View } from 'react-native';
import { IButtonType, Page, VeltoButton, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { EFontWeight, ETextColors, EViewColors, StylesHelper } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ChosenNumber } from '@/navigation/params/signUp';
import type { OfferedPlan } from '@/server/operations/models';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { toNoBreaks } from '@/texts/format';
import { FeeRow } from './FeeRow';
import { formatPhoneNumber } from './numberTypes';

/**
 * Names both the button that was pressed and the one that is in progress, so the two can be
 * compared directly.
 */
export type Payment = 'now' | 'later';

interface CongratulationsViewProps {
  /**
   * Without a plan its two rows are left out, while the monthly sum and the total are still drawn.
   */
  plan?: OfferedPlan;
  monthlyFee: number;
  /**
   * Already includes the fee for adding a number, so nothing may be added to it here.
   */
  total: string;
  chosen?: ChosenNumber;
  canGoBack: boolean;
  /** Which of the two ways is being prepared. */
  sending?: Payment;
  onPay: (payment: Payment) => void;
}

const words = texts.registrationStrings.congratulations;

/**
 * While "now" is in progress, the first button shows it and the second is disabled, and the other
 * way round for "later". Neither can start a second request beside the first. With nothing in
 * progress both are free.
 */
export function CongratulationsView(props: CongratulationsViewProps) {
  const { plan, monthlyFee, total, chosen, canGoBack, sending, onPay } = props;
  // A number fee or an adding fee of 0 gets no row, but a plan or a tariff that costs 0 does. With
  // 900 a month and 200 for adding, the card opens with 900, lists its parts, then the 200, and
  // ends with 1100 below the line.
  return (
    <Page
      title={words.title}
      hidesBackButton={!canGoBack}
      footer={
        <>
          <VeltoButton
            type={IButtonType.main}
            title={words.payButtonTitle}
            isLoading={sending === 'now'}
            disabled={sending === 'later'}
            onPress={() => onPay('now')}
          />
          <VeltoButton
            type={IButtonType.empty}
            title={words.payLaterButtonTitle}
            isLoading={sending === 'later'}
            disabled={sending === 'now'}
            onPress={() => onPay('later')}
          />
        </>
      }
    >
      <View style={styles.banner}>
        <VeltoImage name={TImage.ic_success} style={styles.success} />
        <VeltoText style={styles.bannerText}>{words.infoText}</VeltoText>
      </View>
      <View style={styles.card}>
        <FeeRow isHead label={words.monthlyFee} amount={words.monthlyFeeShort(monthlyFee)} />
        {plan && (
          <FeeRow
            label={words.vats(plan.planInfo.planName)}
            amount={words.monthlyFeeShort(plan.planInfo.planFee)}
          />
        )}
        {chosen && chosen.numberFee !== 0 && (
          <FeeRow
            label={words.number(toNoBreaks(formatPhoneNumber(chosen.number)))}
            amount={words.monthlyFeeShort(chosen.numberFee)}
          />
        )}
        {plan && (
          <FeeRow
            label={words.version(plan.tariffInfo.tariffName)}
            amount={words.monthlyFeeShort(plan.tariffInfo.tariffFee)}
          />
        )}
        {chosen && chosen.addNumberFee !== 0 && (
          <FeeRow isHead label={words.adding} amount={words.addingFeeShort(chosen.addNumberFee)} />
        )}
        <View style={styles.line} />
        <FeeRow isHead amount={`${words.total} ${words.addingFeeShort(total)}`} />
      </View>
    </Page>
  );
}

/**
 * The shared card style is spread first, so the gap and the padding given here win over its own.
 */
const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  success: { width: 48, height: 48 },
  bannerText: {
    flex: 1,
    fontSize: Device.isSE ? 15 : 17,
    lineHeight: 22,
    fontWeight: EFontWeight.semibold,
    color: ETextColors.dark,
  },
  card: {
    ...StylesHelper.whiteCard,
    gap: 12,
    padding: 16,
  },
  line: { height: 1, backgroundColor: EViewColors.lightBorder },
});
