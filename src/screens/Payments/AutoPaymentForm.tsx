/*
 * Draws the switch and, while it is on, the two sums, their errors and the save button. The caller
 * owns the values and gets each change back through callbacks, so hiding the fields loses nothing
 * that was typed. Saving turns the texts into numbers, sends them with the rest of the card, and
 * on success opens a result screen that tells a first switching on from a later edit.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardField, IButtonType, SettingsGroup, VeltoButton } from '@/components';
import { TImage } from '@/components/images';
import { SwitchRow } from '@/components/switchRow';
import { EGeneralColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import type { PaymentCard } from '@/server/operations/models';
import { Device } from '@/services/Device';
import { paymentsAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { AutoPaymentSuccessType } from '@/texts/enums/payments';
import { editAutoPaymentLoader, isEdited, sumsRecognition } from './autoPaymentEdit';
import { canSave } from './autoPaymentSums';
import type { AutoPaymentSums } from './useAutoPaymentSums';

const { payments, global } = texts;

/**
 * Whole sums only, hence the digit pad on iOS. `as const` keeps keyboardType a literal, which the
 * field's type needs instead of a plain string. The field's own props are spread after these and
 * win where both set the same one.
 */
const sumLook = {
  leftIcon: TImage.finance,
  intOnly: true,
  keyboardType: Device.isIOS ? 'number-pad' : 'numeric',
} as const;

interface AutoPaymentFormProps {
  navigation: Pick<ScreenNavigation, 'navigate'>;
  card: PaymentCard;
  sums: AutoPaymentSums;
  isActive: boolean;
  onChangeActive: (isActive: boolean) => void;
  /** The server has taken over the switch together with the sums. */
  onSaved?: () => void;
}

/** Switches the automatic payment on, and says at which balance how much is charged. */
export function AutoPaymentForm({
  navigation,
  card,
  sums: { balance, amount },
  isActive,
  onChangeActive,
  onSaved,
}: AutoPaymentFormProps) {
  // Still texts, as typed: canSave compares them with the card, and they become numbers only in
  // `save`.
  const typed = { balance: balance.field.value, amount: amount.field.value };
  // Whether the payment was on when saving began. By the time the order is done the card in the
  // props may already say active, and a first switching on would then pass for an edit. A ref is
  // enough, since nothing drawn depends on it.
  const wasActive = useRef(false);

  const { send, isSending } = useSend({
    loader: editAutoPaymentLoader,
    isAccepted: isEdited,
    // The caller hears of the save before the result screen opens, so it can settle its own state
    // first.
    onDone: () => {
      onSaved?.();
      const { editSuccess, onSuccess } = AutoPaymentSuccessType;
      navigation.navigate(IScreensNames.AutoPaymentSuccess, {
        screenType: wasActive.current ? editSuccess : onSuccess,
      });
    },
    order: { recognition: sumsRecognition },
  });

  // `opened` carries the card as it was, next to the card as it should become. Number('500') gives
  // 500, but an empty text would give 0; the check against that is canSave on the button, not
  // here. The button exists only while the switch is on, so what is sent has `active` true, and
  // switching off is not saved from this form.
  const save = () => {
    wasActive.current = Boolean(card.active);
    send(
      paymentsAC.startEditAutoPayment({
        opened: card,
        cardInfo: {
          ...card,
          critBal: Number(typed.balance),
          autoPay: Number(typed.amount),
          active: isActive,
        },
        loader: editAutoPaymentLoader,
      }),
    );
  };

  // Absent errors are filtered out, so one wrong sum gives one line and two give two. They stand
  // below the group, not inside it, and are hidden together with the fields.
  return (
    <>
      <View>
        <SettingsGroup textStart={[16, 56]}>
          <SwitchRow
            text={payments.autoPayment.activateAutoPayment}
            switcher={{ value: isActive, onValueChange: onChangeActive }}
            style={styles.switch}
          />
          {isActive && <CardField title={payments.minAccountBalance} {...sumLook} {...balance.field} />}
          {isActive && <CardField title={payments.topUpBalance} {...sumLook} {...amount.field} />}
        </SettingsGroup>
        {isActive &&
          [balance.error, amount.error].filter(Boolean).map((error) => (
            <VeltoText key={error} aria-live="polite" style={styles.error}>
              {error}
            </VeltoText>
          ))}
      </View>
      {isActive && (
        <VeltoButton
          type={IButtonType.main}
          title={global.saveChanges}
          disabled={!canSave(typed, card)}
          isLoading={isSending}
          onPress={save}
          style={styles.button}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  switch: { paddingHorizontal: 16 },
  error: { marginTop: 8, marginHorizontal: 16, fontSize: 13, lineHeight: 18, color: EGeneralColors.error },
  button: { marginTop: 8 },
});
