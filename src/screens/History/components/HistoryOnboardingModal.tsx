/*
 * Shows a one-time hint over the history screens, explaining the call icons and the row menu. A
 * flag in LocalStore remembers that it was offered, while an alert entry in the store says whether
 * it is open now. Both history screens mount it, so they share the flag and whichever comes first
 * shows the hint.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { onboardingStyles, useHintShade } from '@/blocks/Onboarding';
import { CallIcon, EAlert, VeltoButton, VeltoImage, VeltoModal } from '@/components';
import { useHandler } from '@/components/hooks';
import { TImage } from '@/components/images';
import { EFontWeight, EViewColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { EStackNames } from '@/navigation/NavigationService';
import { TEvent } from '@/services/analytics/events';
import { useOpeningEvent } from '@/services/analytics/useOpeningEvent';
import { IVeltoStatusBarStyle } from '@/services/IVeltoStatusBarStyle';
import { LocalStore } from '@/services/LocalStore';
import { alertAC } from '@/store/actionCreatorIndex';
import { selectIsOpen } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import type { TCallIconType } from '@/texts/enums/callTypes';

const { title, details, buttonTitle, contentItems } = texts.onboarding.history;
const id = EAlert.needToShowOnboardingHistory;

/**
 * Exported so that the list and the block above it can hide their content while the hint is open.
 * They follow the store and need no props from the modal.
 */
export const isHistoryHintShown = selectIsOpen(id);

/**
 * A component of its own, so that the opening event and the shade belong to the hint's content and
 * not to the wrapper that each history screen mounts.
 */
function HistoryOnboarding({ handleClose }: { handleClose: () => void }) {
  useOpeningEvent(TEvent.Onboarding_History);
  return (
    <ScrollView
      bounces={false}
      style={[styles.screen, useHintShade()]}
      contentContainerStyle={styles.content}
    >
      <VeltoText accessibilityRole="header" style={onboardingStyles.title}>
        {title}
      </VeltoText>
      <VeltoText style={[onboardingStyles.details, styles.details]}>{details}</VeltoText>
      <VeltoImage name={TImage.ic_onboarding_history_arrow} style={styles.arrow} />
      <View style={onboardingStyles.card}>
        {contentItems.map(({ icon, phone, description }, index) => (
          <View key={phone} style={styles.row}>
            <CallIcon type={icon as TCallIconType} isDescribed style={styles.icon} />
            <View style={[styles.texts, index > 0 && styles.line]}>
              <View style={styles.column}>
                <VeltoText numberOfLines={1} style={styles.phone}>
                  {phone}
                </VeltoText>
                <VeltoText numberOfLines={1} adjustsFontSizeToFit style={styles.description}>
                  {description}
                </VeltoText>
              </View>
              <VeltoImage name={TImage.history_menu_icon} />
            </View>
          </View>
        ))}
      </View>
      <VeltoButton title={buttonTitle} onPress={handleClose} />
    </ScrollView>
  );
}

/** Shows once after a sign-in that a call can be opened. */
export function HistoryOnboardingModal() {
  const dispatch = useDispatch();
  const isShown = useSelector(isHistoryHintShown);

  const offer = useHandler(async () => {
    // Whatever non-empty value is stored ends the offer; the text itself isn't compared.
    if (await LocalStore.retrieveData('ONBOARDING_HISTORY_SHOWN')) return;
    // Stored before the hint appears, not when it is closed: if the app is quit with the hint
    // open, the flag is already there. If the write rejects, the dispatch below is not reached.
    await LocalStore.storeData('ONBOARDING_HISTORY_SHOWN', 'true');
    dispatch(alertAC.addAlert({ id, silent: true }));
  });
  // Makes the offer when the screen mounts. The reads are asynchronous, so the screen is first
  // drawn without the hint.
  useEffect(() => {
    offer();
  }, [offer]);

  // Serves both the button and the modal's own close request. It only removes the alert entry; the
  // stored flag stays, so closing doesn't bring the hint back on the next mount.
  const close = () => dispatch(alertAC.closeAlert(id));
  return (
    <VeltoModal
      visible={isShown}
      label={title}
      transparent
      stack={EStackNames.HistoryStack}
      statusBarStyle={IVeltoStatusBarStyle.onboarding}
      onRequestClose={close}
    >
      <HistoryOnboarding handleClose={close} />
    </VeltoModal>
  );
}

/**
 * The content grows to the full height, which centres a short hint and still lets a tall one
 * scroll. The texts take the whole 64 of a row, so the line on their top border falls on the edge
 * between two rows; the first row gets none.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1, justifyContent: 'center', paddingVertical: 24, paddingHorizontal: 16 },
  details: { marginBottom: 12 },
  arrow: { alignSelf: 'center', marginBottom: 12 },
  row: { flexDirection: 'row', alignItems: 'center', height: 64, paddingLeft: 16 },
  icon: { width: 18, height: 18, marginRight: 16 },
  texts: { flex: 1, flexDirection: 'row', alignItems: 'center', height: '100%', paddingRight: 11 },
  line: { borderTopWidth: 1, borderColor: EViewColors.lightBorder },
  column: { flex: 1 },
  phone: { ...textStyles.paragraph, fontWeight: EFontWeight.medium },
  description: textStyles.caption,
});
