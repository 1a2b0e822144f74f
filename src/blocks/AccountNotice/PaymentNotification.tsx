import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Pressable, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { ETextCategory, ETextColor, StylesHelper } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { NavigationService } from '@/navigation/NavigationService';
import type { Account } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { getCloudStorageInfo } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { DateUtil } from '@/texts/DateUtil';
import { IScreensNames } from '@/texts/enumIndex';

export enum IPaymentNotificationType {
  insufficientFunds = 'insufficientFunds',
  criticalBalance = 'criticalBalance',
  promisePaymentMessage = 'promisePaymentMessage',
  cloudStorageCriticalSpace = 'cloudStorageCriticalSpace',
  cloudStorageInsufficientSpace = 'cloudStorageInsufficientSpace',
}

const { insufficientFunds, criticalBalance, promisePaymentMessage } = texts.inAppNotification;
const { cloudStorage, upSaleMessageCriticalBanner, upSaleMessageInsufficientBanner } =
  texts.cloudStorageUpSale;

/** Of the notices that more room in the cloud helps against; the others lead to a payment. */
const CLOUD_EVENTS: Record<IPaymentNotificationType, TEvent | undefined> = {
  insufficientFunds: undefined,
  criticalBalance: undefined,
  promisePaymentMessage: undefined,
  cloudStorageCriticalSpace: TEvent.Upsale_Cloud_Alert,
  cloudStorageInsufficientSpace: TEvent.Upsale_Cloud_Alert_Error,
};

interface Content {
  icon: TImage;
  title: string;
  /** The second of three parts is a warning. */
  description: readonly string[];
}

const canPromise = ({ promised_payment: { is_available, is_already_issued } }: Account) =>
  is_available && !is_already_issued;

function getContent(type: IPaymentNotificationType, account: Account): Content {
  switch (type) {
    case IPaymentNotificationType.insufficientFunds:
      return {
        icon: TImage.ic_error_fill,
        title: insufficientFunds.promisePaymentAvailable.title,
        description: [
          canPromise(account)
            ? insufficientFunds.promisePaymentAvailable.description
            : insufficientFunds.promisePaymentNotAvailable.description,
        ],
      };
    case IPaymentNotificationType.criticalBalance:
      return {
        icon: TImage.ic_warning_fill,
        title: canPromise(account)
          ? criticalBalance.promisePaymentAvailable.title
          : criticalBalance.promisePaymentNotAvailable.title,
        description: [
          canPromise(account)
            ? criticalBalance.promisePaymentAvailable.description
            : criticalBalance.promisePaymentAvailable.title,
        ],
      };
    case IPaymentNotificationType.promisePaymentMessage: {
      const { title, description } = promisePaymentMessage;
      const { date } = account.promised_payment;
      return {
        icon: TImage.ic_warning_fill,
        title,
        description: date
          ? [
              description[0],
              `${texts.global.before} ${date.format(DateUtil.DATEPICKER_FORMAT)}`,
              description[1],
            ]
          : [description[0].trimEnd() + description[1]],
      };
    }
    case IPaymentNotificationType.cloudStorageCriticalSpace:
      return { icon: TImage.ic_folder_open, title: cloudStorage, description: [upSaleMessageCriticalBanner] };
    case IPaymentNotificationType.cloudStorageInsufficientSpace:
      return {
        icon: TImage.ic_folder_open,
        title: cloudStorage,
        description: [upSaleMessageInsufficientBanner],
      };
  }
}

interface PaymentNotificationProps {
  type: IPaymentNotificationType;
  account?: Account | null;
}

/** What needs the customer's money soon, and the way to pay it. */
export function PaymentNotification({ type, account }: PaymentNotificationProps) {
  const cloudEvent = CLOUD_EVENTS[type];
  useEffect(() => {
    if (cloudEvent) AnalyticsService.reportEvent(cloudEvent);
  }, [cloudEvent]);

  const isCloudSold = typeof useSelector(getCloudStorageInfo)?.extra_5GB_fee === 'number';

  if (!account) return null;
  const { icon, title, description } = getContent(type, account);
  // A larger cloud isn't always on offer.
  const canPress = !cloudEvent || isCloudSold;

  const navigateToPayment = () => {
    if (cloudEvent) {
      AnalyticsService.reportEvent(TEvent.Upsale_Cloud_Show);
      NavigationService.navigate(IScreensNames.CloudStorageUpSale);
      return;
    }
    if (type === IPaymentNotificationType.criticalBalance) AnalyticsService.reportEvent(TEvent.TopUpCritical);
    if (canPromise(account)) {
      AnalyticsService.reportEvent(TEvent.TopUp_Promised);
      NavigationService.navigate(IScreensNames.PromisedPayment);
    } else {
      NavigationService.navigate(IScreensNames.PayMasterInit);
    }
  };

  return (
    <Pressable disabled={!canPress} onPress={navigateToPayment} style={styles.row}>
      <VeltoImage name={icon} style={styles.icon} />
      <View style={styles.texts}>
        <VeltoText category={ETextCategory.body} color={ETextColor.primary} style={styles.title}>
          {title}
        </VeltoText>
        <VeltoText category={ETextCategory.caption} color={ETextColor.secondary}>
          {description[0]}
          {description.length > 1 && <VeltoText color={ETextColor.warning}>{description[1]}</VeltoText>}
          {description[2]}
        </VeltoText>
      </View>
      {canPress && <VeltoImage name={TImage.ic_balance_down} style={[styles.icon, styles.forward]} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    ...StylesHelper.whiteCard,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 16,
  },
  icon: { width: 24, height: 24 },
  texts: { flex: 1 },
  title: { lineHeight: 20 },
  forward: { transform: [{ rotate: '270deg' }] },
});
