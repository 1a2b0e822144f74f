/*
 * Picks at most one offer for a call, in a fixed order: speech analytics, call recording,
 * automatic call back. The first that fits is drawn and the rest are not considered; if none fits,
 * nothing is drawn. The first two need a call in which people talked, the third a missed one.
 * Mounting also requests the cloud storage info, and the recording offer waits for that request to
 * succeed.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { isNeedRecUpSale, SubscribeBlock, useRecordingTariffs } from '@/blocks/UpSale';
import { NavigationService } from '@/navigation/NavigationService';
import { getCloudStorageInfoLoader, RequestState } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { accountAC, historyAC } from '@/store/actionCreatorIndex';
import type { FormattedCall } from '@/store/history/formatCall';
import {
  getCurrentProductInfo,
  getGroupsList,
  getHasService,
  getSpeechToTextService,
  selectRequestState,
} from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { CallContextType, TCallIconType } from '@/texts/enums/callTypes';
import { IServices } from '@/texts/enums/services';

const isMissedCall = ({ context_type, icon_type }: FormattedCall) =>
  context_type === CallContextType.INCOMING && icon_type === TCallIconType.red_down;

/**
 * The number is the last word of the description, so one that ends in "101" gives '101'. Without a
 * leg or a member, callInfo stays undefined.
 */
function openAutoRecall({ context_calls, internal_number_desc }: FormattedCall) {
  AnalyticsService.reportEvent(TEvent.Upsale_Autocallback);
  NavigationService.navigate('AutoRecall', {
    callInfo: context_calls[0]?.members?.[0]?.call_abonent_info,
    internalNumber: internal_number_desc?.split(' ').at(-1) ?? '',
  });
}

/** Offers the one paid option that would have made more of this call. */
export function CallOffer({ call, productId }: { call: FormattedCall; productId: string }) {
  const dispatch = useDispatch();
  const tariffs = useRecordingTariffs(productId);
  const cloudState = useSelector(selectRequestState(getCloudStorageInfoLoader.key));
  const speech = useSelector(getSpeechToTextService);
  const hasGroups = Boolean(useSelector(getGroupsList)?.length);
  // Product info has to be there first: without it, a service that isn't found could just as well
  // be one that hasn't loaded. The result is a plain boolean, so other changes of the state cause
  // no redraw through this selector.
  const canHaveAutoRecall = useSelector(
    (state: RootState) =>
      Boolean(getCurrentProductInfo(state)) && !getHasService(state, IServices.GROUP_AUTO_CALLBACK),
  );

  // Runs again for another product. The outcome comes back through the store, under the key of the
  // same loader that `cloudState` watches.
  useEffect(() => {
    dispatch(accountAC.getCloudStorageInfoStart({ productId, loader: getCloudStorageInfoLoader }));
  }, [dispatch, productId]);

  const isTalked = Boolean(call.talk_duration);

  // Either the demo or an active paid option is enough to withhold this offer, and the checks
  // below then have their turn.
  if (isTalked && speech?.CALL_REC && !speech.SPEECH_ANLT_DEMO && !speech.SPEECH_ANLT_PAY1?.status) {
    return (
      <SubscribeBlock
        title={texts.history.speechAnalytics}
        description={texts.history.speechAnalyticsDescription}
        onPress={() => NavigationService.navigate('SpeechAnalyticsUpSale')}
        containerStyle={styles.offer}
      />
    );
  }
  if (isTalked && isNeedRecUpSale(tariffs) && cloudState === RequestState.success) {
    return (
      <SubscribeBlock
        title={texts.history.callRecord}
        description={texts.history.callRecordDescription}
        onPress={() => {
          AnalyticsService.reportEvent(TEvent.Upsale_Record);
          NavigationService.navigate('CallRecord');
        }}
        containerStyle={styles.offer}
      />
    );
  }
  if (hasGroups && canHaveAutoRecall && isMissedCall(call)) {
    return (
      <SubscribeBlock
        title={texts.history.autoRecall}
        description={texts.history.autoRecallDescription}
        onPress={() => {
          // The preview is closed before the navigation starts. The two offers above leave it as
          // it is.
          dispatch(historyAC.closeHistoryPreview());
          openAutoRecall(call);
        }}
        containerStyle={styles.offer}
      />
    );
  }
  return null;
}

const styles = StyleSheet.create({ offer: { marginVertical: 12, marginHorizontal: 16 } });
