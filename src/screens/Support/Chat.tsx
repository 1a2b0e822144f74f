/*
 * Offers two messengers as menu rows; a press reports the chosen one to analytics and then opens
 * its address.
 */
import { MenuGroup, Page, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { safeOpenURL } from '@/components/VeltoText';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent, TEventChatType, TEventProp } from '@/services/analytics/events';
import texts from '@/texts/catalogue';

const { chatShortTitle, telegram, telegramUrl, vk, vkUrl } = texts.support;

/**
 * The icons are components defined outside Chat, so they stay the same between renders and React
 * does not mount them anew.
 */
const TelegramIcon = () => <VeltoImage name={TImage.icon_telegram} />;
const VKIcon = () => <VeltoImage name={TImage.icon_vk} />;

/**
 * Calling this while rendering just builds the press handler. The handler opens the address after
 * the report has resolved.
 */
const openMessenger = (type: TEventChatType, url: string) => async () => {
  await AnalyticsService.reportEvent(TEvent.Support_Chat, { [TEventProp.type]: type });
  safeOpenURL('support chat', url);
};

/** The messengers in which the support answers. */
export const Chat = () => (
  <Page title={chatShortTitle}>
    <MenuGroup
      rows={[
        { text: telegram, Icon: TelegramIcon, onPress: openMessenger(TEventChatType.TG, telegramUrl) },
        { text: vk, Icon: VKIcon, onPress: openMessenger(TEventChatType.VK, vkUrl) },
      ]}
    />
  </Page>
);
