/*
 * Asks for one to five stars in a bottom sheet and sends the user on by the answer: up to three to
 * a mail to support, above that to the store. The `isVisible` flag drives the sheet through its
 * handle, while `isShown` remembers between renders whether a showing is open. The submit button
 * and the sheet's `onClose` both go through `closeControl`, which does the closing work and tells
 * the owner. The rating returns to 0 with it.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  type EAlert,
  IButtonType,
  TouchableOpacity,
  VeltoBottomSheet,
  type VeltoBottomSheetHandle,
  VeltoButton,
  VeltoImage,
} from '@/components';
import { useHandler } from '@/components/hooks';
import { TImage } from '@/components/images';
import { ETextCategory, ETextColor } from '@/components/theme';
import { safeOpenURL, VeltoText } from '@/components/VeltoText';
import { askForReview } from '@/platform/links/storeReview';
import type { Account } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { Device } from '@/services/Device';
import { RateAppService } from '@/services/RateAppService';
import texts from '@/texts/catalogue';

const { rateApp, email } = texts.dashboard.settings;

const STARS = [1, 2, 3, 4, 5] as const;
/**
 * 0 means that no star is chosen; it also has a picture and a text of its own, `rate_smile_0` and
 * `rate_0`.
 */
type Rating = 0 | (typeof STARS)[number];

/** Up to here the user has something to complain about, and support hears of it instead of the store. */
const LOW = 3;

interface RateAppProps {
  isVisible: boolean;
  account?: Account | null;
  close: () => void;
  /** Each screen that shows the sheet has its own. */
  alertId: EAlert;
}

/** Asks how the user likes the application. */
export function RateApp({ isVisible, account, close, alertId }: RateAppProps) {
  const sheet = useRef<VeltoBottomSheetHandle>(null);
  // A ref and not state: a second report of the closing sees the change at once, without waiting
  // for a render.
  const isShown = useRef(false);
  const [rating, setRating] = useState<Rating>(0);

  const show = useHandler(() => {
    if (!isVisible) {
      // With no showing open there is nothing to hide, as on a first mount with the flag off.
      // `isShown` stays set here, so a closing that the sheet reports afterwards still runs
      // `closeControl`.
      if (isShown.current) sheet.current?.setVisible(false);
      return;
    }
    isShown.current = true;
    sheet.current?.setVisible(true);
    AnalyticsService.reportEvent(TEvent.Rate_Up_Shown);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each time the flag turns
  useEffect(show, [show, isVisible]);

  /** However many ways report the closing, it happens once a showing. */
  const closeControl = useHandler(() => {
    if (!isShown.current) return;
    // Cleared before the calls below, so that if hiding the sheet or `close` leads back here, the
    // check above ends that second run.
    isShown.current = false;
    RateAppService.setLastCancelRateAppRateAppTime();
    AnalyticsService.reportEvent(TEvent.Rate_Up_Closed);
    sheet.current?.setVisible(false);
    close();
    // While the component stays mounted its state outlives the showing; without this the next one
    // would open with the old stars.
    setRating(0);
  });

  // Closing comes first, yet `rating` below is still the chosen one: `setRating(0)` counts from
  // the next render, not in this closure. So 3 goes to the mail and 4 to the store.
  const onSubmit = () => {
    closeControl();
    AnalyticsService.reportEvent(TEvent.Rate_Up_Rated);
    if (rating <= LOW) {
      // Both parts are encoded, as a space, a line break or an `&` in them would spoil the query
      // of the mail link. Without an account the subject is built from an empty string.
      const subject = encodeURIComponent(email.subject(account?.control ?? ''));
      const body = encodeURIComponent(email.getBody());
      safeOpenURL('RateApp', `${email.mailto}?subject=${subject}&body=${body}`);
      return;
    }
    // A failed request for a review is ignored, and the store link is opened without waiting for
    // its result.
    askForReview().catch(() => undefined);
    safeOpenURL('RateApp', texts.global.storeLink());
  };

  // 0 is not low here, so the button has its high title until a star is chosen. `onSubmit` would
  // count 0 as low, but the disabled button keeps it from getting there.
  const isLow = rating > 0 && rating <= LOW;
  return (
    <VeltoBottomSheet
      ref={sheet}
      bottomSheetId={alertId}
      isPullButtonEnabled
      isCloseButtonEnabled={false}
      onSubmit={null}
      onClose={closeControl}
    >
      <View style={styles.sheet}>
        <VeltoText accessibilityRole="header" category={ETextCategory.title} color={ETextColor.primary}>
          {rateApp.controlTitle}
        </VeltoText>
        <View aria-live="polite" style={styles.middle}>
          <VeltoImage name={TImage[`rate_smile_${rating}`]} />
          <VeltoText category={ETextCategory.body} color={ETextColor.primary}>
            {rateApp[`rate_${rating}`]}
          </VeltoText>
        </View>
        <View role="radiogroup" aria-label={rateApp.controlTitle} style={styles.stars}>
          {STARS.map((star) => (
            <TouchableOpacity
              key={star}
              accessibilityRole="radio"
              accessibilityLabel={rateApp[`rate_${star}`]}
              aria-checked={star === rating}
              onPress={() => setRating(star)}
            >
              <VeltoImage
                name={star <= rating ? TImage.star_filled : TImage.star_empty}
                style={styles.star}
              />
            </TouchableOpacity>
          ))}
        </View>
        <VeltoButton
          type={IButtonType.main}
          disabled={rating === 0}
          title={isLow ? rateApp.buttonTitleLow : rateApp.buttonTitleHigh}
          onPress={onSubmit}
        />
      </View>
    </VeltoBottomSheet>
  );
}

/**
 * Five stars of 56 with four gaps of 8 take 312, or 344 with the side padding of 16; without gaps
 * it is 280 and 312.
 */
const styles = StyleSheet.create({
  // Lower where the screen is: its button would end beyond the edge.
  sheet: { flexShrink: 1, justifyContent: 'space-between', height: 500, padding: 16, paddingTop: 32 },
  middle: { alignItems: 'center', gap: 16 },
  stars: { flexDirection: 'row', justifyContent: 'center', gap: Device.isSE ? 0 : 8 },
  star: { width: 56, height: 56 },
});
