/*
 * Shows a menu of two rows, one for the bound card and one for the automatic payment, and
 * navigates to the screen of the row pressed. It holds no state and loads nothing.
 */
import { MenuGroup, Page, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';

const { title, myCard, autoPayment } = texts.payments;
/**
 * The icons are defined outside the screen so that they stay the same components between renders;
 * made inside, they would be mounted anew each time.
 */
const CardsIcon = () => <VeltoImage name={TImage.cards} />;
const RepeatIcon = () => <VeltoImage name={TImage.repeat} />;

/** Leads to the bound card and to the automatic payment. */
export const MainPayments = ({ navigation }: ScreenProps<'MainPayments'>) => (
  <Page title={title}>
    <MenuGroup
      rows={[
        { text: myCard, Icon: CardsIcon, onPress: () => navigation.navigate(IScreensNames.MyCards) },
        {
          text: autoPayment.title,
          Icon: RepeatIcon,
          // The event is reported before the screen changes; the row of the card reports none.
          onPress: () => {
            AnalyticsService.reportEvent(TEvent.Payments_Autopay);
            navigation.navigate(IScreensNames.AutoPayment);
          },
        },
      ]}
    />
  </Page>
);
