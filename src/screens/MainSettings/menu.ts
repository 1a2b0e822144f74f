/*
 * Builds the groups of the settings menu from the contract state, the automatic payment and the
 * build flag. Rows that an ended contract rules out stay in their list with isHidden set, while
 * the trials group is left out altogether. Most rows lead to another page, some of them after an
 * analytics report; the rating row calls back to the page that shows the menu.
 */
import type { MenuGroupProps, MenuRow } from '@/components';
import {
  AboutIconSquare,
  ATSSettingsMailIconSquare,
  CallRecordSettingsIconSquare,
  CardIconSquare,
  LoginIconSquare,
  MainScreenIconSquare,
  NotificationsIconSquare,
  RateIconSquare,
  SupportIconSquare,
  VoiceMailIconSquare,
} from '@/components/icons';
import { NavigationService } from '@/navigation/NavigationService';
import type { PlainScreenName } from '@/navigation/routeParams';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { BuildFlags } from '@/services/BuildFlags';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';

/**
 * Takes the event and the route while the menu is built and gives back the press handler, so
 * nothing is reported yet. At the press the page opens only after reportEvent has resolved.
 */
const reportAndOpen = (event: TEvent, route: PlainScreenName) => async () => {
  await AnalyticsService.reportEvent(event);
  NavigationService.navigate(route);
};

const { settings } = texts.dashboard;

interface Menu {
  /** Of a company whose contract has ended: it has no exchange to set up. */
  isCanceled: boolean;
  /**
   * Decides only the subtitle of the card row; the row itself is there either way.
   */
  hasAutoPayment: boolean;
  onRate: () => void;
}

export const getMenu = ({ isCanceled, hasAutoPayment, onRate }: Menu): MenuGroupProps[] => {
  // For an ended contract two of these four rows are left: the call records and the card.
  const exchange: MenuRow[] = [
    {
      text: settings.ats.titleBlock,
      Icon: ATSSettingsMailIconSquare,
      isHidden: isCanceled,
      onPress: reportAndOpen(TEvent.Settings_Vats, IScreensNames.ATSSettings),
    },
    {
      text: settings.callRecords.title,
      Icon: CallRecordSettingsIconSquare,
      // Unlike reportAndOpen this doesn't wait for the report, so the list is opened within the
      // press itself.
      onPress: () => {
        AnalyticsService.reportEvent(TEvent.Show_Screen_RC);
        NavigationService.navigate(IScreensNames.CallRecordList);
      },
    },
    {
      text: settings.ivrSchemeCreate.voiceMail,
      Icon: VoiceMailIconSquare,
      isHidden: isCanceled,
      onPress: NavigationService.navigateTo(IScreensNames.VoiceMailList),
    },
    {
      text: texts.payments.myCard,
      Icon: CardIconSquare,
      subtitle: hasAutoPayment ? texts.payments.auto : undefined,
      onPress: reportAndOpen(TEvent.Settings_Payments, IScreensNames.MyCards),
    },
  ];
  // Only the notifications depend on the contract here; the main screen and sign-in rows remain.
  const application: MenuRow[] = [
    {
      text: settings.notifications,
      Icon: NotificationsIconSquare,
      isHidden: isCanceled,
      onPress: NavigationService.navigateTo(IScreensNames.NotificationSettings),
    },
    {
      text: settings.mainScreen,
      Icon: MainScreenIconSquare,
      onPress: NavigationService.navigateTo(IScreensNames.MainScreenSettings),
    },
    {
      text: settings.authOptions,
      Icon: LoginIconSquare,
      onPress: reportAndOpen(TEvent.Settings_Login, IScreensNames.AuthSettings),
    },
  ];
  const trials: MenuRow[] = [
    {
      text: texts.group.draggedGroups,
      Icon: MainScreenIconSquare,
      onPress: NavigationService.navigateTo(IScreensNames.GroupsAndEmployeesList),
    },
  ];
  // No row here looks at the contract, so this group is the same for every company.
  const support: MenuRow[] = [
    {
      text: settings.support,
      Icon: SupportIconSquare,
      onPress: reportAndOpen(TEvent.Settings_Help, IScreensNames.Support),
    },
    {
      text: settings.rateApp.buttonTitleHigh,
      Icon: RateIconSquare,
      onPress: onRate,
    },
    {
      text: settings.about,
      Icon: AboutIconSquare,
      onPress: NavigationService.navigateTo(IScreensNames.About),
    },
  ];
  // Spreading an empty array adds nothing, so no empty group is left behind: there are three
  // groups as a rule, and four in a test build with a running contract. The titles serve as React
  // keys where the groups are drawn and have to differ.
  return [
    { title: settings.ats.titleBlock, rows: exchange },
    { title: settings.appSettings, rows: application },
    { title: settings.support, rows: support },
    ...(BuildFlags.IS_TEST_BUILD && !isCanceled ? [{ title: texts.group.trials, rows: trials }] : []),
  ];
};
