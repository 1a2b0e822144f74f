/*
 * Asks for confirmation before a group is deleted and calls onConfirm only if the user agrees. The
 * text names the group and any forwarding that would be lost. iOS gets its native alert; elsewhere
 * the question joins a queue, with the group's name marked in bold.
 */
import { askInQueue, VeltoAlertManager } from '@/components';
import { markTextInclusion } from '@/components/search';
import { EFontWeight, EGeneralColors, textStyles } from '@/components/theme';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';

const { cancel, remove } = texts.global;

/** @param forwarding whose secretaries forward calls to the group. */
export function askToDelete(name: string, forwarding: readonly string[], onConfirm: () => void) {
  const title = `${texts.group.deleteGroupTitle}?`;
  // An empty list makes this false, which the next line turns into an empty string so that the
  // word "false" never reaches the text.
  const loss = forwarding.length > 0 && `\n${texts.autoAttendant.forwardsHere(forwarding)}`;
  const text = texts.group.deleteGroupText(name) + (loss || '');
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
  const style = { ...textStyles.paragraph, marginTop: 8, textAlign: 'center' } as const;
  const markStyle = { fontWeight: EFontWeight.bold };
  askInQueue({
    title,
    text: markTextInclusion(text, name, style, EGeneralColors.black, markStyle),
    onConfirm,
  });
}
