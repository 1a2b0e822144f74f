/*
 * Shows the full-screen alert with its one button and, while mounted, takes the back button, the
 * sound and the focus away from what lies below. The effects run once on mount, so these holds
 * last exactly as long as the parent renders the panel.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { IButtonType, Notice, VeltoButton } from '@/components';
import { useAndroidBackButton } from '@/components/hooks';
import { TImage } from '@/components/images';
import { EViewColors } from '@/components/theme';
import { hideSplash } from '@/platform/device/splash';
import { holdFocus } from '@/platform/dialogs/dialogFocus';
import { TrackPlayer } from '@/services/player/TrackPlayer';
import texts from '@/texts/catalogue';

interface InternetErrorPanelProps {
  isBusy: boolean;
  onRetry: () => void;
}

/** Covers everything until the servers can be reached: nothing below can be used meanwhile. */
export function InternetErrorPanel({ isBusy, onRetry }: InternetErrorPanelProps) {
  const { title, description, button } = texts.internetError;
  const panel = useRef<View>(null);
  // Returning true marks the press as handled, so Android doesn't go back underneath.
  useAndroidBackButton(() => true);
  useEffect(hideSplash, []);
  // Whatever silence returns serves as the cleanup, which React calls when the panel goes.
  useEffect(TrackPlayer.silence, []);
  // The ref is filled before effects run. The result of holdFocus is returned as the cleanup.
  useEffect(() => (panel.current ? holdFocus(panel.current, () => undefined) : undefined), []);

  return (
    <View
      ref={panel}
      role="alertdialog"
      aria-modal
      aria-label={title}
      accessibilityViewIsModal
      tabIndex={-1}
      style={styles.panel}
    >
      <Notice image={TImage.ic_network_warning} imageSize={48} title={title} description={description} />
      <VeltoButton
        title={button}
        type={IButtonType.main}
        stretch={false}
        isLoading={isBusy}
        disabled={isBusy}
        onPress={onRetry}
        style={styles.button}
      />
    </View>
  );
}

/**
 * The panel itself can take the focus, and a zero outline keeps browsers from framing the whole
 * screen.
 */
const styles = StyleSheet.create({
  panel: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 16,
    backgroundColor: EViewColors.background,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  button: { minWidth: 220 },
});
