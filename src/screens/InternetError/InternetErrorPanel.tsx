import { useEffect, useRef } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { imageSources, TImage } from '@/components/images';
import { ETextAlign, ETextCategory, ETextColor, EViewColors } from '@/components/theme';
import { IButtonType, VeltoButton } from '@/components/VeltoButton';
import { useAndroidBackButton } from '@/components/VeltoModal';
import { VeltoText } from '@/components/VeltoText';
import { holdFocus } from '@/platform/dialogFocus';
import texts from '@/texts/catalogue';

interface InternetErrorPanelProps {
  isBusy: boolean;
  onRetry: () => void;
}

/** Covers everything until the servers can be reached: nothing below can be used meanwhile. */
export function InternetErrorPanel({ isBusy, onRetry }: InternetErrorPanelProps) {
  const { title, description, button } = texts.internetError;
  const panel = useRef<View>(null);
  useAndroidBackButton(() => true);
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
      <Image source={imageSources[TImage.ic_network_warning]} style={styles.icon} />
      <VeltoText category={ETextCategory.title} color={ETextColor.primary} textAlign={ETextAlign.center}>
        {title}
      </VeltoText>
      <VeltoText
        category={ETextCategory.body}
        color={ETextColor.primary}
        textAlign={ETextAlign.center}
        style={styles.description}
      >
        {description}
      </VeltoText>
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
  icon: { width: 48, height: 48, marginBottom: 24 },
  description: { marginTop: 8, marginBottom: 24 },
  button: { minWidth: 220 },
});
