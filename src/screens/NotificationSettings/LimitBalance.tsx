/*
 * Shows a link that opens the choice of calculation and, below it, the field with the sum, which
 * can be edited only in manual mode. It has no state of its own: typing, leaving the field and
 * choosing a mode all go to the threshold object.
 */
import { StyleSheet, View } from 'react-native';
import { CardField, CardLink } from '@/components';
import { ETextColors } from '@/components/theme';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { chooseCalculation } from './chooseCalculation';
import type { Threshold } from './useThreshold';

const { fields, validationTextNotificationsLimitBalance } = texts.dashboard.settings;

const MAX_LENGTH = 7;

/** From which balance on the account counts as low, and who says so. */
export const LimitBalance = ({ threshold }: { threshold: Threshold }) => {
  // hasSum follows the stored sum, not the typed one: with 500 stored the ₽ stays while the field
  // is emptied, and with none stored it is missing while 700 is being typed.
  const { isAutomatic, value, hasSum, showError } = threshold;
  return (
    <View>
      <CardLink
        text={fields.notifications_limit_balance_desc_title(isAutomatic)}
        description={isAutomatic ? fields.notifications_limit_balance_desc : undefined}
        onPress={() => chooseCalculation({ isAutomatic, onChange: threshold.setAutomatic })}
      />
      <CardField
        title={fields.notifications_limit_balance_threshold}
        value={value}
        append={hasSum ? '₽' : undefined}
        editable={!isAutomatic}
        onChangeText={threshold.type}
        onBlur={threshold.endTyping}
        intOnly
        maxLength={MAX_LENGTH}
        keyboardType={Device.isIOS ? 'number-pad' : 'numeric'}
        isWrong={showError}
        errorText={validationTextNotificationsLimitBalance}
        style={isAutomatic && styles.calculated}
      />
    </View>
  );
};

const styles = StyleSheet.create({ calculated: { color: ETextColors.hint } });
