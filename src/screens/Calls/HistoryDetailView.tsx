/*
 * Draws one call in full: a card for the other party, a card for the parts of the call, the totals
 * in the footer and a menu behind the button in the bar. The call may be absent at first, so
 * whatever stands outside `Loadable` checks for it, while the content inside receives it as
 * `known`. Whether the menu is open is the one state kept here. Retrying and going back are left
 * to the owner.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CallActionSheet, CallTotals, ContextCalls } from '@/blocks/Calls';
import { CallIcon, Loadable, Page } from '@/components';
import { TImage } from '@/components/images';
import {
  EGeneralColors,
  ETextCategory,
  ETextColor,
  EViewColors,
  StylesHelper,
  textStyles,
} from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { RequestState } from '@/server/loaders';
import { Device } from '@/services/Device';
import {
  type FormattedCall,
  getCallDescription,
  getCallStart,
  getCallTitle,
  isPictureDescribed,
} from '@/store/history/formatCall';
import texts from '@/texts/catalogue';
import { CallContextType } from '@/texts/enums/callTypes';

interface HistoryDetailViewProps {
  call?: FormattedCall;
  /**
   * The call that returned this one, undefined as long as the store doesn't hold it.
   */
  recall?: FormattedCall;
  productId?: string;
  /**
   * Belongs to the request for the call itself. The returning call has its own flag below.
   */
  state: RequestState;
  /**
   * Marks the page as busy, while the call that is already known stays readable.
   */
  isRecallLoading: boolean;
  /** The outside party is black-listed. */
  isBlocked: boolean;
  onRetry: () => void;
  /**
   * Reports to the opener before it leaves, so the page's back button has to use it.
   */
  goBack: () => void;
}

/**
 * A talk time of 0 is treated like a missing one: no totals, a footer without padding, and in it a
 * spacer 20 high where `Device.isX` holds.
 */
export function HistoryDetailView(props: HistoryDetailViewProps) {
  const { call, recall, productId, state, isRecallLoading, isBlocked, onRetry, goBack } = props;
  // Opens the action sheet and is independent of `recall`.
  const [isShowRecall, setIsShowRecall] = useState(false);
  // Used twice, under the page title and inside the card. It is worked out here because the title
  // is drawn even without a call.
  const description = call && getCallDescription(call);
  // Internal calls get no menu button, and neither does a screen whose call is still unknown.
  const hasMenu = call && call.context_type !== CallContextType.INTERNAL;

  return (
    <Page
      title={texts.historyDetail.title}
      subTitle={description}
      backButtonAction={goBack}
      isBusy={isRecallLoading}
      rightNavBarItem={hasMenu ? { icon: TImage.more, onPress: () => setIsShowRecall(true) } : undefined}
      footer={call?.talk_duration ? <CallTotals call={call} /> : Device.isX && <View style={styles.spacer} />}
      footerStyle={call?.talk_duration ? styles.footer : styles.noFooter}
    >
      <Loadable state={state} data={call} onRetry={onRetry}>
        {(known) => (
          <>
            <View accessible style={[styles.card, styles.party]}>
              <View style={styles.icon}>
                <CallIcon type={known.icon_type} isDescribed={isPictureDescribed(known)} />
              </View>
              <View style={styles.names}>
                <VeltoText style={styles.number}>{getCallTitle(known)}</VeltoText>
                {isBlocked && (
                  <VeltoText category={ETextCategory.caption} color={ETextColor.warning}>
                    {texts.dashboard.settings.blackList.blacklistedNumber}
                  </VeltoText>
                )}
                <VeltoText category={ETextCategory.caption} color={ETextColor.secondary}>
                  {description}
                </VeltoText>
              </View>
              <VeltoText category={ETextCategory.caption} style={styles.time}>
                {getCallStart(known)}
              </VeltoText>
            </View>
            {known.context_calls.length > 0 && (
              <View style={styles.card}>
                <ContextCalls call={known} recall={recall} productId={productId} />
              </View>
            )}
          </>
        )}
      </Loadable>
      <CallActionSheet call={call} visible={isShowRecall} onRequestClose={() => setIsShowRecall(false)} />
    </Page>
  );
}

const styles = StyleSheet.create({
  card: StylesHelper.whiteCard,
  party: { flexDirection: 'row', padding: 16 },
  icon: { justifyContent: 'center', width: 24, marginRight: 16 },
  names: { flex: 1, marginRight: 8 },
  number: textStyles.title,
  time: { fontVariant: ['tabular-nums'], color: EViewColors.statusBarOnboardingAndroid },
  footer: {
    borderTopWidth: 1,
    borderColor: EViewColors.border,
    backgroundColor: EGeneralColors.white,
  },
  noFooter: { padding: 0 },
  spacer: { height: 20 },
});
