/*
 * Builds a sheet for one call: a header with its icon, title and start, and below it the actions
 * that suit its number, the device and the services in the store. The state is read during the
 * render without subscribing, and the memo comparison looks at the visibility and the call's id
 * alone, so the rows stay put while the sheet is open. Actions that lead to another screen close
 * the sheet before they navigate.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { type ActionSheetButton, CallIcon, ToastService, VeltoActionSheet } from '@/components';
import { TImage } from '@/components/images';
import { ETextCategory, ETextColor, EViewColors, textStyles } from '@/components/theme';
import { safeOpenURL, VeltoText } from '@/components/VeltoText';
import { NavigationService } from '@/navigation/NavigationService';
import { copyText } from '@/platform/device/clipboard';
import { openApplication } from '@/platform/links/links';
import { ECallbackServiceStatus, IBlackListNumberType } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { Device } from '@/services/Device';
import { type FormattedCall, getCallStart, getCallTitle, getOutsideNumber } from '@/store/history/formatCall';
import {
  getCallbackServiceStatus,
  getHasService,
  getIsBlackListOn,
  getIsBlocked,
} from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { CallContextType, TCallIconType } from '@/texts/enums/callTypes';
import { IAddNumberToBlackListAction } from '@/texts/enums/screenModes';
import { IServices } from '@/texts/enums/services';
import { sipNumberCheck, toOnlyDigits, toSeven } from '@/texts/format';

interface CallActionSheetProps {
  /** Kept while the sheet leaves, so that it doesn't leave empty. */
  call?: FormattedCall;
  visible: boolean;
  /**
   * The memo comparison ignores this handler, so a new one isn't picked up until the visibility or
   * the call changes. It must not rely on values of a single render.
   */
  onRequestClose: () => void;
}

/** The messenger needs Android 10. */
const hasMessenger = Device.isIOS || Number(Device.version) >= 29;
const messengerPage = Device.hasAppStore ? texts.history.vParlonIOS : texts.history.vParlonAndroid;

/**
 * Widened to a string index so that a call's icon type can be looked up directly. A type without a
 * text gives undefined, and the header then leaves out that line.
 */
const descriptions: Record<string, string | undefined> = texts.historyDetail.callDescription;

/** Numbers of other countries come without their "+", and would be dialled as if they were within this one. */
const toDialled = (number: string) => (/^(?!0|810)\d{12,15}$/.test(number) ? `+${number}` : number);

/**
 * With toDialled, the 12 digits of 375291234567 get a plus, while a number that is already
 * formatted, such as +7 916 123-45-67, doesn't match the pattern and goes out as it is.
 */
function toRecall(call: FormattedCall) {
  AnalyticsService.reportEvent(TEvent.History_Details_CallBackMobile);
  safeOpenURL('recall', `tel:${toDialled(getOutsideNumber(call))}`);
}

/**
 * Whether the customer has the service decides the screen: without it the way leads to the
 * subscription and the number isn't passed on.
 */
function blockNumber({ external_number }: FormattedCall, hasBlackList: boolean) {
  AnalyticsService.reportEvent(TEvent.History_Add_Blacklist);
  if (!hasBlackList) {
    NavigationService.navigate('BlackListSubscribe');
    return;
  }
  // A SIP address must keep its letters and signs, so it goes on unchanged. A phone number is
  // reduced to digits first: +7 916 123-45-67 arrives as 79161234567.
  const isSip = sipNumberCheck(external_number);
  NavigationService.navigate('AddNumberToBlackList', {
    blackListNumberType: isSip ? IBlackListNumberType.sip : IBlackListNumberType.tel,
    action: IAddNumberToBlackListAction.create,
    number: isSip ? external_number : toSeven(toOnlyDigits(external_number)),
  });
}

/** What can be done with the outside party of a call. Calls between employees have none. */
export const CallActionSheet = memo(
  function CallActionSheet({ call, visible, onRequestClose }: CallActionSheetProps) {
    // useSelector would redraw the open sheet at changes of the store, which memo can't prevent,
    // since it compares nothing but props.
    const { getState } = useStore<RootState>();
    // Stands after the hook, because React needs the same hooks to run on each render.
    if (!call) return null;

    const state = getState();
    const isBlocked = getIsBlocked(state, call);
    const number = getOutsideNumber(call);
    const description = descriptions[call.icon_type ?? ''];

    // A failed copy counts as false: no event, no toast, and the sheet stays open for another try.
    const copy = async () => {
      if (!(await copyText(number).catch(() => false))) return;
      AnalyticsService.reportEvent(TEvent.History_Details_Copy);
      ToastService.getInstance().show(texts.history.copied);
      onRequestClose();
    };

    const btns: ActionSheetButton[] = [];
    if (hasMessenger) {
      btns.push({
        title: texts.history.recallFromVParlon,
        icon: 'parlonIcon',
        onPress: () => {
          AnalyticsService.reportEvent(TEvent.History_VParlon);
          // Signs such as & and # would otherwise end the parameter early within the link.
          // Escaped, & travels as %26.
          const address = encodeURIComponent(call.external_number ?? '');
          openApplication(texts.history.vParlonCallTo(address), messengerPage);
        },
      });
    }
    // A phone can't dial a SIP address through a tel: link, and a text without a single digit is
    // no number at all.
    if (call.external_number_desc && /\d/.test(number) && !sipNumberCheck(number)) {
      btns.push({
        title: texts.history.recall,
        icon: TImage.ic_phone,
        onPress: () => {
          onRequestClose();
          toRecall(call);
        },
      });
    }
    // Both conditions are needed: the service must be enabled, and a call between employees has no
    // outside party to call back.
    if (
      getCallbackServiceStatus(state) === ECallbackServiceStatus.ENABLED &&
      call.context_type !== CallContextType.INTERNAL
    ) {
      btns.push({
        title: texts.requestCallBack.buttonTitle,
        icon: TImage.ic_callback,
        onPress: () => {
          AnalyticsService.reportEvent(TEvent.History_CallBack);
          onRequestClose();
          NavigationService.navigate('RequestCallback', { callTo: call.external_number });
        },
      });
    }
    // Depends on no service or kind of number, so the list of actions is never empty.
    btns.push({ title: texts.history.copy, icon: TImage.ic_copy, onPress: copy });
    if (getIsBlackListOn(state) && !isBlocked) {
      btns.push({
        title: texts.global.block,
        icon: TImage.black_list,
        onPress: () => {
          onRequestClose();
          // Asks the store again at the press, since the services may have changed after the rows
          // were built.
          blockNumber(call, getHasService(getState(), IServices.BW_LIST));
        },
      });
    }

    const header = (
      <View accessible style={styles.header}>
        <View style={styles.icon}>
          {/* Of a call that nobody answered the text only says that it was made. */}
          <CallIcon type={call.icon_type} isDescribed={call.icon_type !== TCallIconType.red_up} />
        </View>
        <View style={styles.party}>
          {description && (
            <VeltoText category={ETextCategory.caption} style={styles.caption}>
              {description}
            </VeltoText>
          )}
          <VeltoText style={styles.number}>{getCallTitle(call)}</VeltoText>
          {isBlocked && (
            <VeltoText category={ETextCategory.caption} color={ETextColor.warning}>
              {texts.dashboard.settings.blackList.blacklistedNumber}
            </VeltoText>
          )}
        </View>
        <VeltoText category={ETextCategory.caption} style={styles.caption}>
          {getCallStart(call)}
        </VeltoText>
      </View>
    );
    return <VeltoActionSheet visible={visible} onRequestClose={onRequestClose} header={header} btns={btns} />;
  },
  // What it offers is settled when it opens: no row moves away under a finger.
  (previous, next) =>
    previous.visible === next.visible && previous.call?.context_id === next.call?.context_id,
);

const styles = StyleSheet.create({
  header: { flexDirection: 'row' },
  icon: { justifyContent: 'center', width: 24, marginRight: 16 },
  party: { flex: 1, marginRight: 8 },
  caption: { fontVariant: ['tabular-nums'], color: EViewColors.statusBarOnboardingAndroid },
  number: textStyles.title,
});
