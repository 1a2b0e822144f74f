/*
 * Offers the black list option, or shows how the loading of the product's information goes while
 * it isn't known whether the option is there. The price comes from `usePaidOption` and is left out
 * when the fee is missing or zero. The button stays disabled until the service has a code.
 */
import { useEffect } from 'react';
import { PaidByPeriod, UpSaleScreen } from '@/blocks/UpSale';
import { LoadState, Page } from '@/components';
import { TImage } from '@/components/images';
import { VeltoText } from '@/components/VeltoText';
import type { RequestState } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { usePaidOption } from '@/store/hooks/usePaidOption';
import texts from '@/texts/catalogue';
import { IServices } from '@/texts/enums/services';

interface BlackListOfferProps {
  /** Nobody is sold what he may have. */
  isKnown: boolean;
  /**
   * Matters only while `isKnown` is false; it feeds the loading display and its retry.
   */
  state: RequestState;
  /**
   * Keeps the page busy while the option is being connected.
   */
  isConnecting: boolean;
  onRetry: () => void;
  onConnect: () => void;
}

const { title, upSale } = texts.dashboard.settings.blackList;

export function BlackListOffer({ isKnown, state, isConnecting, onRetry, onConnect }: BlackListOfferProps) {
  const service = usePaidOption(IServices.BW_LIST);

  // Counts the offer as seen only once it is really on the screen, not while loading.
  useEffect(() => {
    if (isKnown) AnalyticsService.reportEvent(TEvent.Blacklist_Upsale);
  }, [isKnown]);

  if (!isKnown) {
    return (
      <Page title={title}>
        <LoadState state={state} onRetry={onRetry} />
      </Page>
    );
  }
  return (
    <Page title={title} isBusy={isConnecting}>
      <UpSaleScreen
        notContained
        icon={TImage.ic_purse}
        title={upSale.title}
        message={
          <>
            {Boolean(service.service_fee) && (
              <VeltoText>
                {upSale.message1}
                <PaidByPeriod service={service} />
                {'\n\n'}
              </VeltoText>
            )}
            {texts.blackListSubscribe.upSale.terms}
          </>
        }
        buttonTitle={texts.history.subscribe}
        disabled={!service.code}
        reportEvent={TEvent.Blacklist_Upsale_OK}
        onPress={onConnect}
      />
    </Page>
  );
}
