import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { IButtonType, Pressable, Spinner, VeltoButton } from '@/components';
import { EGeneralColors, ETextCategory, ETextColor, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { NavigationService } from '@/navigation/NavigationService';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { noSalesProductId } from '@/services/noSalesProductId';
import { PERMISSION } from '@/services/PermissionService';
import { usePermission } from '@/services/usePermission';
import { getAccount, getIsBalanceLow, getProduct } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IProductStatus, IScreensNames } from '@/texts/enumIndex';
import { getBalanceFormatted } from '@/texts/format';
import { Card } from './Card';

export function BalanceWidget() {
  const account = useSelector(getAccount);
  const product = useSelector(getProduct);
  const isLow = useSelector(getIsBalanceLow);
  const hasFinance = usePermission(PERMISSION.BALANCE);

  if (product?.id === noSalesProductId) return null;

  const openFinance = () => {
    AnalyticsService.reportEvent(TEvent.Show_Balance);
    NavigationService.navigate(IScreensNames.Finance);
  };
  const topUp = () => {
    if (product) {
      const isActive = product.status === IProductStatus.active;
      AnalyticsService.reportEvent(isActive ? TEvent.TopUpActive : TEvent.TopUpBlocked);
    }
    NavigationService.navigate(IScreensNames.PayMasterInit);
  };
  const { error, warning, primary, secondary } = EGeneralColors;
  if (!account) {
    return (
      <Card style={[styles.card, styles.loading]}>
        <Spinner color={secondary} />
      </Card>
    );
  }
  const color = account.isInsufficientFunds ? error : isLow ? warning : primary;

  return (
    <Card style={styles.card}>
      <Pressable disabled={!hasFinance} onPress={openFinance} style={styles.balance}>
        <VeltoText style={styles.caption}>{texts.payments.minAccountBalance}</VeltoText>
        <VeltoText category={ETextCategory.titleLarge} color={ETextColor.primary} style={styles.figure}>
          {getBalanceFormatted(account.balance)}
        </VeltoText>
      </Pressable>
      <VeltoButton
        type={IButtonType.main}
        title={texts.global.addMoney}
        stretch={false}
        onPress={topUp}
        style={[styles.button, { backgroundColor: color }]}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    minHeight: 80,
  },
  loading: { justifyContent: 'center' },
  balance: { flexShrink: 1 },
  caption: textStyles.note,
  figure: { fontVariant: ['tabular-nums'] },
  button: { height: 48, paddingHorizontal: 16 },
});
