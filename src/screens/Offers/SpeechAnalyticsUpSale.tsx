/*
 * Holds the chosen daily limit and joins useSpeechOffer with the view. The hook supplies the
 * services, their request state and the connecting; the limit stays local while the slider moves
 * and reaches the hook only as the argument of connect.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { useOpeningEvent } from '@/services/analytics/useOpeningEvent';
import { ERequestSubscribeType } from '@/texts/enums/offers';
import { SpeechAnalyticsUpSaleView } from './SpeechAnalyticsUpSaleView';
import { useSpeechOffer } from './useSpeechOffer';

/**
 * Has to be one of speechLimits: the slider finds its position with indexOf, and a value outside
 * the list would give -1.
 */
const USUAL_LIMIT = 10;

/** Offers a robot that listens to the recorded calls. */
export function SpeechAnalyticsUpSale({ navigation }: ScreenProps<'SpeechAnalyticsUpSale'>) {
  const [limit, setLimit] = useState(USUAL_LIMIT);
  const { services, loadData, requestState, isConnected, connect, isConnecting } = useSpeechOffer({
    navigation,
    offer: ERequestSubscribeType.speech_analytics,
    onDone: () => AnalyticsService.reportEvent(TEvent.Success_Speech_Analytics),
  });

  useOpeningEvent(TEvent.Show_Screen_SA);

  return (
    <SpeechAnalyticsUpSaleView
      services={services}
      requestState={requestState}
      onRetry={loadData}
      limit={limit}
      onLimit={setLimit}
      isConnected={isConnected}
      isConnecting={isConnecting}
      onConnect={() => connect(limit)}
    />
  );
}
