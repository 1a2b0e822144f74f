/*
 * Sets up the common record list for voice messages, reports the opening of the screen and turns
 * the outcome of sharing into analytics events.
 */
import { ShareOutcome } from '@/blocks/Player';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent, TEventProp } from '@/services/analytics/events';
import { useOpeningEvent } from '@/services/analytics/useOpeningEvent';
import texts from '@/texts/catalogue';
import { IHistoryScreensNames } from '@/texts/enumIndex';
import { RecordList } from './RecordList';

/**
 * Success and refusal send different events here: VM_File_Share without properties, or
 * RC_File_Action with success set to false. Other outcomes send nothing.
 */
const report = (outcome: ShareOutcome) => {
  if (outcome === ShareOutcome.shared) AnalyticsService.reportEvent(TEvent.VM_File_Share);
  if (outcome !== ShareOutcome.refused) return;
  AnalyticsService.reportEvent(TEvent.RC_File_Action, { [TEventProp.success]: false });
};

/** The messages that callers left. */
export function VoiceMailList({ navigation, route }: ScreenProps<'VoiceMailList'>) {
  useOpeningEvent(TEvent.VM_Show_Screen);

  return (
    <RecordList
      screen={IHistoryScreensNames.VoiceMailList}
      title={texts.dashboard.settings.ivrSchemeCreate.voiceMail}
      navigation={navigation}
      params={route.params}
      onShared={report}
    />
  );
}
