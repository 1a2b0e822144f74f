/*
 * Joins the integrations offer with its sales request: useSalesRequest holds the form, and the
 * view draws it. The outcome is reported to analytics in onEnd, and onDone opens the confirmation.
 */
import { safeOpenURL } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { EBpmRequestTypes } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { ConfigService } from '@/services/ConfigService';
import texts from '@/texts/catalogue';
import { ERequestSubscribeType } from '@/texts/enums/offers';
import { RequestUpSaleView } from './RequestUpSaleView';
import { useSalesRequest } from './useSalesRequest';

/**
 * The address is joined at the press, from the configuration of that moment. Nothing is put
 * between the two pieces, so the separator has to come from one of them.
 */
const openDetails = () =>
  safeOpenURL(
    'integrations',
    ConfigService.getEnvConfig().CLIENT_WEB_URL + texts.requestSubscribe.upSale.integrations.moreDetailsLink,
  );

/** Offers to connect the exchange with the company's other systems. */
export function RequestUpSale({ navigation }: ScreenProps<'RequestUpSale'>) {
  const request = useSalesRequest({
    type: EBpmRequestTypes.integrations,
    onEnd: (success) => AnalyticsService.reportEvent(TEvent.Upsale_Integrations_Success, { success }),
    // Unlike the replace in RequestSubscribe, push keeps this screen beneath the confirmation.
    onDone: () => navigation.push('RequestSuccess', { requestType: ERequestSubscribeType.integrations }),
  });
  return <RequestUpSaleView request={request} onDetails={openDetails} />;
}
