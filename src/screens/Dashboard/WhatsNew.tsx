import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { EAlert, VeltoBottomSheet, type VeltoBottomSheetHandle, VeltoButton, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { ETextCategory, ETextColor, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { deviceInfo } from '@/platform/device/deviceInfo';
import { useWindowSize } from '@/platform/device/windowSize';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { LocalStore } from '@/services/LocalStore';
import texts from '@/texts/catalogue';
import { checkUpdateVersion } from './checkUpdateVersion';

const { title, version, continue: goOn } = texts.whatsNew;
const { appVersion } = deviceInfo;
const entries = texts.whatsNew[appVersion] ?? [];

/** Tells once after an update what the new version brings. */
export function WhatsNew() {
  const sheet = useRef<VeltoBottomSheetHandle>(null);
  const { height } = useWindowSize();
  const close = () => sheet.current?.setVisible(false);

  useEffect(() => {
    LocalStore.retrieveData('WHATS_NEW_VERSION_SHOWN').then((stored) => {
      if (stored && !checkUpdateVersion(stored)) return;
      if (entries.length) {
        AnalyticsService.reportEvent(TEvent.Showscreen_Whats_New);
        sheet.current?.setVisible(true);
      }
      LocalStore.storeData('WHATS_NEW_VERSION_SHOWN', appVersion);
    });
  }, []);

  return (
    <VeltoBottomSheet
      ref={sheet}
      bottomSheetId={EAlert.whatsNew}
      isPullButtonEnabled
      isCloseButtonEnabled
      onSubmit={null}
      onClose={close}
    >
      <View style={[styles.sheet, { maxHeight: height * 0.8 }]}>
        <VeltoText accessibilityRole="header" category={ETextCategory.title} color={ETextColor.primary}>
          {title}
        </VeltoText>
        <VeltoText category={ETextCategory.caption} color={ETextColor.secondary}>
          {`${version} ${appVersion}`}
        </VeltoText>
        <ScrollView style={styles.scroll} contentContainerStyle={styles.list}>
          {entries.map(({ text, icon }) => (
            <View key={text} style={styles.entry}>
              <View style={styles.icon}>
                {icon && <VeltoImage name={TImage[icon]} style={styles.icon} />}
              </View>
              <VeltoText style={styles.text}>{text.trim()}</VeltoText>
            </View>
          ))}
        </ScrollView>
        <VeltoButton title={goOn} onPress={close} style={styles.button} />
      </View>
    </VeltoBottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { padding: 16, paddingTop: 32 },
  // The sheet is as high as its texts, up to a limit.
  scroll: { flexGrow: 0, flexShrink: 1 },
  list: { gap: 16, paddingVertical: 16 },
  entry: { gap: 10 },
  icon: { width: 24, height: 24 },
  text: textStyles.paragraph,
  button: { marginTop: 8 },
});
