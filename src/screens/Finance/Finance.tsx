/*
 * Puts costs and payments side by side as swipeable tabs, with a button in the bar that leads to
 * the bill order. Opening the screen reports the event for costs, and a change of tab reports the
 * event of the tab it leads to. The whole screen is wrapped so that the account's status notice
 * can appear with it.
 */
import { withAccountStatusNotification } from '@/blocks/AccountNotice';
import { Page, SwipeTabs } from '@/components';
import { TImage } from '@/components/images';
import { NavigationService } from '@/navigation/NavigationService';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { useOpeningEvent } from '@/services/analytics/useOpeningEvent';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { Costs } from './Costs';
import { Payments } from './Payments';

const { title, costs, payments } = texts.dashboard.finance;

/**
 * Label, event and content sit in one entry, so the index from `onChangeTab` finds the right event
 * even if the tabs are reordered. Being outside the component, the list stays the same object from
 * render to render.
 */
const pages = [
  { label: costs.title, event: TEvent.Expenses, render: () => <Costs /> },
  { label: payments.title, event: TEvent.Payments, render: () => <Payments /> },
];

/**
 * Needs nothing from the component, since it goes through `NavigationService` instead of a
 * navigation prop.
 */
const openBill = () => {
  AnalyticsService.reportEvent(TEvent.Get_Bill);
  NavigationService.navigate(IScreensNames.Bill);
};

/** The account's money month by month: what it costs and what was paid. */
export const Finance = withAccountStatusNotification(function Finance() {
  useOpeningEvent(TEvent.Expenses);

  return (
    <Page
      isTabRoot
      scrolls={false}
      title={title}
      rightNavBarItem={{
        title: texts.bill.iconTitle,
        icon: TImage.ic_bill,
        nonSquare: true,
        onPress: openBill,
      }}
    >
      <SwipeTabs tabs={pages} onChangeTab={(page) => AnalyticsService.reportEvent(pages[page].event)} />
    </Page>
  );
});
