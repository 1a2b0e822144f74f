import { useState } from 'react';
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
import { editAutoPaymentLoader, isEdited } from './autoPaymentEdit';
import { canSave, readSum, validateAmount, validateBalance } from './autoPaymentSums';

const { payments, global } = texts;
const BALANCE_LENGTH = 9;
const AMOUNT_LENGTH = 7;

/** A typed sum. What the card came with is judged only once the user changes it. */
function useSum(stored: unknown, maxLength: number, validate: (sum: string) => string) {
  const [value, setValue] = useState(() => readSum(String(stored ?? ''), maxLength));
  const [error, setError] = useState('');
  const onChangeText = (typed: string) => {
    const next = readSum(typed, maxLength);
    setValue(next);
    setError(validate(next));
  };
  return { error, field: { value, maxLength, onChangeText } };
}

const sumLook = {
  leftIcon: TImage.finance,
  intOnly: true,
  keyboardType: Device.isIOS ? 'number-pad' : 'numeric',
} as const;

interface AutoPaymentFormProps {
  navigation: Pick<ScreenNavigation, 'navigate'>;
  card: PaymentCard;
  isActive: boolean;
  onChangeActive: (isActive: boolean) => void;
  /** The server has taken over the switch together with the sums. */
  onSaved?: () => void;
}

/** Switches the automatic payment on, and says at which balance how much is charged. */
export function AutoPaymentForm({
  navigation,
  card,
  isActive,
  onChangeActive,
  onSaved,
}: AutoPaymentFormProps) {
  const balance = useSum(card.critBal, BALANCE_LENGTH, validateBalance);
  const amount = useSum(card.autoPay, AMOUNT_LENGTH, (sum) => validateAmount(sum, card));
  const sums = { balance: balance.field.value, amount: amount.field.value };

  const { send, isSending } = useSend({
    loader: editAutoPaymentLoader,
    isAccepted: isEdited,
    onDone: () => {
      onSaved?.();
      const { editSuccess, onSuccess } = AutoPaymentSuccessType;
      navigation.navigate(IScreensNames.AutoPaymentSuccess, {
        screenType: card.active ? editSuccess : onSuccess,
      });
    },
  });

  const save = () =>
    send(
      paymentsAC.startEditAutoPayment({
        opened: card,
        cardInfo: {
          ...card,
          critBal: Number(sums.balance),
          autoPay: Number(sums.amount),
          active: isActive,
        },
        loader: editAutoPaymentLoader,
      }),
    );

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
          disabled={!canSave(sums, card)}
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
