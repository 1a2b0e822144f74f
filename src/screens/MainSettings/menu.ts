import type { MenuGroupProps } from '@/components';
import { LoginIconSquare } from '@/components/icons';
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

export const menu: MenuGroupProps[] = [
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
