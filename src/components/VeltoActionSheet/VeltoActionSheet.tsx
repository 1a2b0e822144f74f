/*
 * Shows a list of actions in a dialog layer and puts a confirmation between the press and the
 * action where a button asks for one. On iOS the question replaces the rows within the same sheet,
 * held in `question`; elsewhere it goes to the alert queue while the sheet stays as it is. The
 * sheet never hides itself: `visible` belongs to the owner, who changes it in `onRequestClose` or
 * in the actions.
 */
import { Fragment, type ReactNode, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { useBottomInset } from '@/platform/device/safeArea';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { DialogLayer } from '../DialogHost';
import { TImage } from '../images';
import { EGeneralColors, ETextColors, EViewColors } from '../theme';
import { EAlert, VeltoAlertManager } from '../VeltoAlert';
import { IButtonType } from '../VeltoButton';
import { ActionRow, type ActionSheetButton } from './ActionRow';

export interface VeltoActionSheetProps {
  visible: boolean;
  /** The owner hides the sheet here, and in the actions that should close it. */
  onRequestClose: () => void;
  btns: ActionSheetButton[];
  btnsTitle?: string;
  btnsTextStyle?: StyleProp<TextStyle>;
  /** Stands in a block of its own above the rows. */
  header?: ReactNode;
}

/**
 * Cancelling also asks the owner to hide the sheet. Confirming runs only the button's action, so
 * that action has to hide the sheet itself.
 */
const confirmOnAndroid = (button: ActionSheetButton, onCancel: () => void) =>
  VeltoAlertManager.addAlert({
    id: EAlert.actionSheet,
    content: button.confirmTitle,
    buttons: [
      { title: texts.global.cancel, type: IButtonType.empty, onPress: onCancel },
      {
        title: button.confirmBtnTitle ?? texts.global.yes,
        type: IButtonType.warning,
        onPress: button.onPress,
      },
    ],
  });

/** A list of actions over the dimmed screen: in the middle on iOS, at the bottom edge on Android. */
export function VeltoActionSheet(props: VeltoActionSheetProps) {
  const { visible, onRequestClose, btns, btnsTitle, btnsTextStyle, header } = props;
  const bottomInset = useBottomInset();
  const [question, setQuestion] = useState<ActionSheetButton>();
  // Forgets the question once the sheet is hidden, so that the next opening starts with the list.
  // Setting state while rendering makes React render again at once; the check on `question` keeps
  // this from repeating endlessly.
  if (question && !visible) setQuestion(undefined);

  // The yes and no rows pass through here as well. They carry no `confirm`, so their actions run
  // directly and no second question follows.
  const press = (button: ActionSheetButton) => {
    if (!button.confirm) button.onPress?.();
    else if (Device.isIOS) setQuestion(button);
    else confirmOnAndroid(button, onRequestClose);
  };
  const title = question ? question.confirmTitle : btnsTitle;
  // The answer rows are built here, so `confirmBtnTitle` has no effect on iOS. "No" closes the
  // whole sheet instead of returning to the list, and "yes" leaves the closing to the action.
  const rows: ActionSheetButton[] = question
    ? [
        { title: texts.global.yes, icon: TImage.ic_checked, onPress: question.onPress },
        { title: texts.global.no, icon: TImage.ic_closed, onPress: onRequestClose },
      ]
    : btns;

  // The title serves as the dialog's label too, so a question also renames the dialog. Each
  // separator takes its indent from the row above it, and the last row has none.
  return (
    <DialogLayer
      visible={visible}
      label={title}
      onRequestClose={onRequestClose}
      backdropColor="rgba(128,128,128,0.5)"
      isBottom={Device.isAndroid}
      style={Device.isIOS && styles.iosMargin}
    >
      {header && <View style={[styles.header, Device.isIOS ? styles.iosHeader : styles.line]}>{header}</View>}
      <View style={[styles.rows, Device.isIOS ? styles.rounded : { paddingBottom: bottomInset }]}>
        <ScrollView bounces={false} style={styles.scroll}>
          {title && (
            <View style={[styles.title, styles.line]}>
              <Text style={styles.titleText}>{title}</Text>
            </View>
          )}
          {rows.map((button, index) => (
            <Fragment key={button.title}>
              <ActionRow button={button} textStyle={btnsTextStyle} onPress={() => press(button)} />
              {index < rows.length - 1 && (
                <View style={[styles.line, button.subButton && styles.indentedLine]} />
              )}
            </Fragment>
          ))}
        </ScrollView>
      </View>
    </DialogLayer>
  );
}

const styles = StyleSheet.create({
  iosMargin: { padding: 8 },
  header: { paddingHorizontal: 16, paddingVertical: 14, backgroundColor: EGeneralColors.white },
  iosHeader: { marginBottom: 8, borderRadius: 16 },
  rows: { flexShrink: 1, backgroundColor: EGeneralColors.white },
  rounded: { borderRadius: 16, overflow: 'hidden' },
  scroll: { flexGrow: 0, flexShrink: 1 },
  line: { borderBottomWidth: 1, borderColor: EViewColors.border },
  indentedLine: { marginLeft: 56 },
  title: { minHeight: 63, justifyContent: 'center', paddingHorizontal: 16, paddingVertical: 8 },
  titleText: { fontSize: 13, textAlign: 'center', color: ETextColors.dark },
});
