import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AnalyticsService } from '@/app/analytics/AnalyticsService';
import { TEvent } from '@/app/analytics/events';
import { Device } from '@/app/Device';
import { navBar as NavBar } from '@/components/navBar';
import { EGeneralColors, EViewColors } from '@/components/theme';
import { Pressable } from '@/components/touchables';
import { EAlert, VeltoAlertManager } from '@/components/VeltoAlert';
import { VeltoText } from '@/components/VeltoText';
import { authAC } from '@/store/actionCreatorIndex';
import { getProduct } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';

/** The "More" tab. */
export function MainSettings() {
  const dispatch = useDispatch();
  const product = useSelector(getProduct);

  const logOff = async () => {
    await AnalyticsService.reportEvent(TEvent.Login_Out);
    dispatch(authAC.logoffStart());
  };

  return (
    <View style={styles.page}>
      <NavBar hidesBackButton title={product?.name ?? ''} />
      <ScrollView contentContainerStyle={styles.content}>
        <Pressable accessibilityRole="button" onPress={() => askToLogOff(logOff)} style={styles.logOff}>
          <VeltoText style={styles.logOffText}>{texts.logout.btn}</VeltoText>
        </Pressable>
      </ScrollView>
    </View>
  );
}

function askToLogOff(logOff: () => void) {
  const { title, content } = texts.logout;
  const { yes, cancel } = texts.global;
  if (Device.isIOS) {
    VeltoAlertManager.openIOSNativeAlert(title, content, [
      { text: cancel, style: 'cancel' },
      { text: yes, onPress: logOff },
    ]);
    return;
  }
  VeltoAlertManager.addAlert({
    id: EAlert.logout,
    title,
    content,
    buttons: [
      { title: yes, onPress: logOff },
      { title: cancel, onPress: VeltoAlertManager.closeAllAlerts },
    ],
  });
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: EViewColors.settingsBackground },
  content: { paddingVertical: 24 },
  logOff: { alignItems: 'center', justifyContent: 'center', minHeight: 44 },
  logOffText: { fontSize: 15, color: EGeneralColors.error },
});
