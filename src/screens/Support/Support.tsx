/*
 * A menu that leads to the support chat, the FAQ and the user's support requests. Opening the FAQ
 * also reports an analytics event before it navigates.
 */
import { MenuGroup, Page, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import texts from '@/texts/catalogue';

const { title, chatTitle, faqTitle } = texts.support;

/**
 * The icons are components made once, outside the screen. Made inside `Support`, they would be new
 * component types on each render, and React would mount them afresh every time.
 */
const ChatIcon = () => <VeltoImage name={TImage.icon_chat} />;
const FAQIcon = () => <VeltoImage name={TImage.icon_faq} />;
const RequestsIcon = () => <VeltoImage name={TImage.ic_support_requests} />;

/** The ways to get help. */
export function Support({ navigation }: ScreenProps<'Support'>) {
  const openFAQ = () => {
    AnalyticsService.reportEvent(TEvent.Support_FAQ);
    navigation.navigate('FAQ');
  };
  return (
    <Page title={title}>
      <MenuGroup
        rows={[
          { text: chatTitle, Icon: ChatIcon, onPress: () => navigation.navigate('Chat') },
          { text: faqTitle, Icon: FAQIcon, onPress: openFAQ },
          { text: title, Icon: RequestsIcon, onPress: () => navigation.navigate('SupportRequestsList') },
        ]}
      />
    </Page>
  );
}
