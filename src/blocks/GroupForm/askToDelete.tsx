import { askInQueue, VeltoAlertManager } from '@/components';
import { markTextInclusion } from '@/components/search';
import { EFontWeight, EGeneralColors, ETextColors } from '@/components/theme';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';

const { cancel, remove } = texts.global;

export function askToDelete(name: string, onConfirm: () => void) {
  const title = `${texts.group.deleteGroupTitle}?`;
  const text = texts.group.deleteGroupText(name);
  if (Device.isIOS) {
    VeltoAlertManager.openIOSNativeAlert(
      title,
      text,
      [
        { text: cancel, style: 'cancel' },
        { text: remove, onPress: onConfirm },
      ],
      { cancelable: true },
    );
    return;
  }
  const style = {
    marginTop: 8,
    fontSize: 15,
    lineHeight: 22,
    textAlign: 'center',
    color: ETextColors.dark,
  } as const;
  const markStyle = { fontWeight: EFontWeight.bold };
  askInQueue({
    title,
    text: markTextInclusion(text, name, style, EGeneralColors.black, markStyle),
    onConfirm,
  });
}
