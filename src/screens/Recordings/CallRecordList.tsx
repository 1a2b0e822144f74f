/*
 * Sets up the common record list for recorded calls and turns the outcome of sharing into an
 * analytics event.
 */
import { ShareOutcome } from '@/blocks/Player';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent, TEventProp } from '@/services/analytics/events';
import texts from '@/texts/catalogue';
import { IHistoryScreensNames } from '@/texts/enumIndex';
import { RecordList } from './RecordList';

/**
 * Shared and refused send the same event, told apart by the success flag; other outcomes send
 * nothing. Declared outside the component, it stays the same function between renders.
 */
const report = (outcome: ShareOutcome) => {
  if (outcome !== ShareOutcome.shared && outcome !== ShareOutcome.refused) return;
  AnalyticsService.reportEvent(TEvent.RC_File_Action, {
    [TEventProp.success]: outcome === ShareOutcome.shared,
  });
};

/** The recorded calls of the exchange. */
export const CallRecordList = ({ navigation, route }: ScreenProps<'CallRecordList'>) => (
  <RecordList
    screen={IHistoryScreensNames.CallRecordList}
    title={texts.dashboard.settings.callRecords.title}
    navigation={navigation}
    params={route.params}
    onShared={report}
  />
);
