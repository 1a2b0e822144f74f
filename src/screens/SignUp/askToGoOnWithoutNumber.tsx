/*
 * Asks whether to go on without a number, through the native alert on iOS and through an action
 * sheet of its own elsewhere. Either way onContinue runs only when the user agrees, and the
 * function returns at once without waiting for the answer.
 */
import { StyleSheet, View } from 'react-native';
import { EAlert, IButtonType, VeltoAlertManager, VeltoButton, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { ETextAlign, ETextCategory, ETextColor } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';

const { text } = texts.registrationStrings.numberNotSelected;
const { yes, no, cancel, continue: goOn } = texts.global;

const NumberNotSelectedModalAndroid = ({ onContinue }: { onContinue: () => void }) => (
  <View style={styles.content}>
    <VeltoImage name={TImage.warning_phone} />
    <VeltoText category={ETextCategory.title} color={ETextColor.primary} textAlign={ETextAlign.center}>
      {text}
    </VeltoText>
    <View style={styles.buttons}>
      <VeltoButton type={IButtonType.main} title={goOn} onPress={onContinue} />
      <VeltoButton type={IButtonType.empty} title={cancel} onPress={VeltoAlertManager.closeAllAlerts} />
    </View>
  </View>
);

/** Without any number nobody can call the new exchange. */
export function askToGoOnWithoutNumber(onContinue: () => void) {
  if (Device.isIOS) {
    VeltoAlertManager.openIOSNativeAlert('', text, [
      { text: no, style: 'cancel' },
      { text: yes, onPress: onContinue },
    ]);
    return;
  }
  // The sheet is closed first, so that it does not stay open over whatever onContinue shows. The
  // native alert needs no such step, as it closes itself on a press.
  const leave = () => {
    VeltoAlertManager.closeAllAlerts();
    onContinue();
  };
  // The list of buttons is empty because the content brings its own two.
  VeltoAlertManager.addAlert({
    id: EAlert.actionSheet,
    content: <NumberNotSelectedModalAndroid onContinue={leave} />,
    buttons: [],
  });
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 16 },
  buttons: { alignSelf: 'stretch', gap: 12, marginTop: 8 },
});
