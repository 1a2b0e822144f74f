/*
 * Shows the call of a push in a bottom sheet, with a skeleton while it loads and a retry when
 * there is nothing to show. The preview in the store says which call is wanted, and an alert entry
 * under `EAlert.historyPreview` belongs to the sheet. A change of the preview runs `show`, which
 * replaces the open alerts with that entry. `close` undoes both, the entry first and then the
 * preview, and a ref shared by the two keeps it from clearing a newer push.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { CallTotals, ContextCalls } from '@/blocks/Calls';
import { CallIcon, EAlert, LoadState, TextLoader, VeltoBottomSheet, VeltoSeparator } from '@/components';
import { useHandler } from '@/components/hooks';
import { ETextCategory, ETextColor, EViewColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { useWindowSize } from '@/platform/device/windowSize';
import { ILoaderName, productInfoLoader, RequestState } from '@/server/loaders';
import { alertAC, historyAC, productAC } from '@/store/actionCreatorIndex';
import {
  type FormattedCall,
  getCallStart,
  getCallTitle,
  isPictureDescribed,
} from '@/store/history/formatCall';
import {
  getCurrentProductInfo,
  getHistoryPreview,
  getHistoryPreviewCall,
  getProductId,
  selectRequestState,
} from '@/store/selectorIndex';

const { in_progress } = RequestState;

/** What stays visible of the window above a long call. */
const ROOM_ABOVE = 300;

/** The call of a tapped push, in a sheet over whatever is open. */
export function HistoryPreview() {
  const dispatch = useDispatch();
  const preview = useSelector(getHistoryPreview);
  const known = useSelector(getHistoryPreviewCall);
  const requestState = useSelector(selectRequestState(ILoaderName.HistoryDetailPreview));
  const productId = useSelector(getProductId);
  const hasInfo = Boolean(useSelector(getCurrentProductInfo));
  // Limits the scrolling part: a window 800 high leaves it 500. At 400 the difference would be
  // just 100, so the lower bound of 150 applies.
  const { height } = useWindowSize();
  // The preview that `show` handled last, which `close` compares with its own.
  const shown = useRef(preview);
  // A call known from earlier is held back while its request runs, so the skeleton appears instead
  // of it.
  const call = requestState === in_progress ? undefined : known;

  const show = useHandler(() => {
    // Set before the early return, so that a cleared preview is recorded too.
    shown.current = preview;
    if (!preview) return;
    // An earlier dialog would lie over the sheet, and an earlier entry of the sheet keep it from opening.
    dispatch(alertAC.closeAllAlerts());
    // Has to follow `closeAllAlerts`, which would otherwise take this entry away as well.
    dispatch(alertAC.addAlert({ id: EAlert.historyPreview, silent: true }));
    // What is offered below a call depends on what its exchange has.
    if (productId && String(productId) === preview.productId && !hasInfo) {
      // Reached only if the push belongs to the chosen exchange and its info isn't at hand. A push
      // for another exchange loads nothing here. The id is turned into a string first, as a number
      // would never strictly equal one.
      dispatch(productAC.startLoadProductInfo({ productId, loader: productInfoLoader }));
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each push opens the sheet anew
  useEffect(show, [show, preview]);

  // A `close` kept from the render of push 1 still holds push 1, while the ref may hold push 2 by
  // then. The two differ, so the preview in the store stays.
  const close = () => {
    dispatch(alertAC.closeAlert(EAlert.historyPreview));
    // A push that came meanwhile is none of this closing's business.
    if (shown.current === preview) dispatch(historyAC.closeHistoryPreview());
  };

  return (
    <VeltoBottomSheet
      bottomSheetId={EAlert.historyPreview}
      isPullButtonEnabled
      isCloseButtonEnabled
      onClose={close}
      header={call ? <Party call={call} /> : requestState === in_progress && <PartySkeleton />}
    >
      {call ? (
        <>
          <ScrollView style={{ maxHeight: Math.max(height - ROOM_ABOVE, ROOM_ABOVE / 2) }}>
            <ContextCalls call={call} productId={preview?.productId} />
          </ScrollView>
          {Boolean(call.talk_duration) && (
            <View style={styles.totals}>
              <VeltoSeparator style={styles.separator} />
              <CallTotals call={call} />
            </View>
          )}
        </>
      ) : (
        preview &&
        requestState !== in_progress && (
          <View style={styles.state}>
            <LoadState
              state={requestState}
              onRetry={() => dispatch(historyAC.openHistoryPreview({ ...preview }))}
            />
          </View>
        )
      )}
    </VeltoBottomSheet>
  );
}

/**
 * `accessible` joins the icon, name, time and inner number into one element for screen readers.
 */
const Party = ({ call }: { call: FormattedCall }) => (
  <View accessible style={styles.party}>
    <View style={styles.icon}>
      <CallIcon type={call.icon_type} isDescribed={isPictureDescribed(call)} />
    </View>
    <View style={styles.names}>
      <View style={styles.line}>
        <VeltoText style={styles.number}>{getCallTitle(call)}</VeltoText>
        <VeltoText category={ETextCategory.caption} style={styles.time}>
          {getCallStart(call)}
        </VeltoText>
      </View>
      <VeltoText category={ETextCategory.caption} color={ETextColor.secondary}>
        {call.internal_number_desc}
      </VeltoText>
    </View>
  </View>
);

/**
 * Shares its frame and icon column with `Party`, so the header keeps its shape when the call
 * arrives. The sheet has no body during loading, hence the larger space below.
 */
const PartySkeleton = () => (
  <View style={[styles.party, styles.partyAlone]}>
    <View style={styles.icon}>
      <TextLoader width={24} height={24} />
    </View>
    <View style={[styles.names, styles.bars]}>
      <TextLoader height={18} />
      <TextLoader height={18} />
    </View>
  </View>
);

/**
 * `flexShrink` together with `minWidth: 0` lets a long name give way to the time beside it.
 */
const styles = StyleSheet.create({
  // The cross stands in the corner.
  party: { flexDirection: 'row', paddingTop: 32, paddingBottom: 8, paddingLeft: 16, paddingRight: 56 },
  partyAlone: { paddingBottom: 24 },
  icon: { justifyContent: 'center', width: 24, marginRight: 16 },
  names: { flex: 1 },
  bars: { gap: 5 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  number: { ...textStyles.title, flexShrink: 1, minWidth: 0 },
  time: { fontVariant: ['tabular-nums'], color: EViewColors.statusBarOnboardingAndroid },
  totals: { paddingHorizontal: 16, paddingBottom: 16 },
  separator: { marginTop: 0 },
  state: { paddingTop: 56, paddingHorizontal: 24, paddingBottom: 40 },
});
