/*
 * Collects a spending limit for a card and the period it applies to, then hands both to the caller
 * as one object. The limit is held as the typed text and turned into a number just for the
 * comparison with the least limit and for the result. The period comes from an action sheet built
 * from the shared list of periods. The button and the keyboard's submit key run the same function,
 * which lets no limit below the least one through.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CardField, IButtonType, SettingsGroup, VeltoActionSheet, VeltoButton } from '@/components';
import { TImage } from '@/components/images';
import { textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { EPaymentPeriodsCodes } from '@/server/operations/models';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { uncapitalize } from '@/texts/format';
import { periods } from './paymentTypes';

const { payments, global } = texts;
const LEAST_LIMIT = payments.autoPayment.amountRestriction;
/**
 * Nine digits give at most 999999999, which a number holds exactly.
 */
const MAX_LENGTH = 9;

export interface CardLimit {
  /** Roubles. */
  chargeLimit: number;
  selectedPeriod: EPaymentPeriodsCodes;
}

/** Asks how much may be charged to a card, and in what time. */
export function CardLimitForm({ onSubmit }: { onSubmit: (limit: CardLimit) => void }) {
  const [limit, setLimit] = useState(String(LEAST_LIMIT));
  const [period, setPeriod] = useState(periods[0]);
  const [isChoosing, setIsChoosing] = useState(false);
  const close = () => setIsChoosing(false);
  // An empty field counts as 0, and text that is no number gives NaN, which fails the comparison.
  // The least limit itself is enough.
  const isEnough = Number(limit) >= LEAST_LIMIT;
  const submit = () => {
    // The disabled button doesn't stop the keyboard's submit key, so the check is needed here too.
    if (isEnough) onSubmit({ chargeLimit: Number(limit), selectedPeriod: period.code });
  };

  return (
    <>
      <VeltoText style={styles.note}>
        {`${payments.changeLimitDescription} ${uncapitalize(payments.snapCard)}`}
      </VeltoText>
      <SettingsGroup textStart={56}>
        <CardField
          title={payments.chargeLimit}
          leftIcon={TImage.finance}
          value={limit}
          onChangeText={setLimit}
          intOnly
          maxLength={MAX_LENGTH}
          keyboardType={Device.isIOS ? 'number-pad' : 'numeric'}
          returnKeyType="next"
          onSubmitEditing={submit}
        />
        <CardField
          title={payments.period}
          leftIcon={TImage.ic_calendar}
          value={period.name}
          onPress={() => setIsChoosing(true)}
        />
      </SettingsGroup>
      <VeltoButton
        type={IButtonType.main}
        title={payments.goNext}
        disabled={!isEnough}
        onPress={submit}
        style={styles.button}
      />
      <VeltoActionSheet
        visible={isChoosing}
        onRequestClose={close}
        btns={[
          ...periods.map((choice) => ({
            title: choice.name,
            // The whole entry is kept, so the name on the row and the code that is submitted
            // belong together. Cancelling closes the sheet and leaves the earlier choice.
            onPress: () => {
              setPeriod(choice);
              close();
            },
          })),
          { title: global.cancel, onPress: close },
        ]}
      />
    </>
  );
}

const styles = StyleSheet.create({
  note: { ...textStyles.note, textAlign: 'center' },
  button: { marginTop: 8 },
});
