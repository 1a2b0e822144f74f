import type { MenuGroupProps } from '@/components';
import { CallRecordSettingsIconSquare, LoginIconSquare, VoiceMailIconSquare } from '@/components/icons';
import { NavigationService } from '@/navigation/NavigationService';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';

const reportAndOpen = (event: TEvent, route: IScreensNames) => async () => {
  await AnalyticsService.reportEvent(event);
  NavigationService.navigate(route);
};

const { settings } = texts.dashboard;

/** Who has no contract any more gets no new messages. */
export const getMenu = (isCanceled: boolean): MenuGroupProps[] => [
  {
    title: settings.ats.titleBlock,
    rows: [
      {
        text: settings.callRecords.title,
        Icon: CallRecordSettingsIconSquare,
        onPress: () => {
          AnalyticsService.reportEvent(TEvent.Show_Screen_RC);
          NavigationService.navigate(IScreensNames.CallRecordList);
        },
      },
      {
        text: settings.ivrSchemeCreate.voiceMail,
        Icon: VoiceMailIconSquare,
        isHidden: isCanceled,
        onPress: () => NavigationService.navigate(IScreensNames.VoiceMailList),
      },
    ],
  },
  {
    title: settings.appSettings,
    rows: [
      {
        text: settings.authOptions,
        Icon: LoginIconSquare,
        onPress: reportAndOpen(TEvent.Settings_Login, IScreensNames.AuthSettings),
      },
    ],
  },
];
