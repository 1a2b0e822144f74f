import { useEffect } from 'react';
import { AnalyticsService } from './AnalyticsService';
import type { TEvent } from './events';

/** Reports once that somebody has opened a screen or a hint. */
export const useOpeningEvent = (event: TEvent) =>
  useEffect(() => {
    AnalyticsService.reportEvent(event);
  }, [event]);
