/*
 * Shows two swipeable order forms on one page, an invoice and a receipt, and passes the navigation
 * on to both. The page itself does not scroll, as each form brings its own scrolling. A change of
 * tab puts the keyboard away and is reported.
 */
import { dismissKeyboard, Page, SwipeTabs } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import texts from '@/texts/catalogue';
import { Invoice } from './Invoice';
import { Receipt } from './Receipt';

const { title, entities, individuals } = texts.bill;
/**
 * Read by tab index: a further tab needs an entry here too, or undefined would be reported.
 */
const events = [TEvent.Get_Bill_b2c, TEvent.Get_Bill_b2b];

/** Orders by e-mail what a payment is made with: an invoice for a company, a receipt for a person. */
export function Bill({ navigation }: ScreenProps<'Bill'>) {
  return (
    <Page title={title} scrolls={false}>
      <SwipeTabs
        tabs={[
          { label: entities, render: () => <Invoice navigation={navigation} /> },
          { label: individuals, render: () => <Receipt navigation={navigation} /> },
        ]}
        onChangeTab={(page) => {
          dismissKeyboard();
          AnalyticsService.reportEvent(events[page]);
        }}
      />
    </Page>
  );
}
