import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loadable } from '@/components';
import { EGeneralColors, ETextCategory, ETextColor, EViewColors, StylesHelper } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { RequestState } from '@/server/loaders';
import type { Account } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { getBalanceFormatted } from '@/texts/format';

/** This customer's balance is settled by contract, so the figure would only mislead. */
const PRODUCT_WITHOUT_BALANCE = '400312728';

interface BalanceWidgetProps {
  account?: Pick<Account, 'balance'> | null;
  productId?: string;
  requestState: RequestState;
  onRetry: () => void;
}

export const BalanceWidget = memo(function BalanceWidget({
  account,
  productId,
  requestState,
  onRetry,
}: BalanceWidgetProps) {
  if (productId === PRODUCT_WITHOUT_BALANCE) return null;
  return (
    <View style={styles.card}>
      <Loadable state={requestState} data={account} onRetry={onRetry}>
        {({ balance }) => (
          <>
            <VeltoText style={styles.caption}>{texts.payments.minAccountBalance}</VeltoText>
            <VeltoText category={ETextCategory.titleLarge} color={ETextColor.primary} style={styles.balance}>
              {getBalanceFormatted(balance)}
            </VeltoText>
          </>
        )}
      </Loadable>
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    ...StylesHelper.elevationLevel1,
    justifyContent: 'center',
    minHeight: 80,
    padding: 16,
    borderRadius: 12,
    backgroundColor: EGeneralColors.white,
  },
  caption: { fontSize: 13, lineHeight: 18, color: EViewColors.statusBarOnboardingAndroid },
  balance: { fontVariant: ['tabular-nums'] },
});
