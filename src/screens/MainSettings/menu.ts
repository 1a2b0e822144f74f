import { AnalyticsService } from '@/app/analytics/AnalyticsService';
import { TEvent } from '@/app/analytics/events';
import { LoginIconSquare } from '@/components/icons';
import type { MenuGroupProps } from '@/components/SettingsGroup';
import { NavigationService } from '@/navigation/NavigationService';
import type { ScreenName } from '@/navigation/routeTable';
import texts from '@/texts/catalogue';

const reportAndOpen = (event: TEvent, route: ScreenName) => async () => {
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
        onPress: reportAndOpen(TEvent.Settings_Login, 'AuthSettings'),
      },
    ],
  },
];
