import { EAlert, IButtonType, VeltoAlertManager } from '@/components';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';

interface Deletion {
  isPhoneForm: boolean;
  number: string;
  onDelete: () => void;
}

const { deletePhoneNumber, deleteSipNumber, deleteNumberPhoneConfirm, deleteNumberSipConfirm } =
  texts.dashboard.settings.blackList;

/** A press handler that asks before an entry is deleted. */
export const onPressDeleteBlackListItem =
  ({ isPhoneForm, number, onDelete }: Deletion) =>
  () => {
    const { cancel, remove } = texts.global;
    const title = isPhoneForm ? deletePhoneNumber : deleteSipNumber;
    const content = isPhoneForm ? deleteNumberPhoneConfirm(number) : deleteNumberSipConfirm(number);
    if (Device.isIOS) {
      VeltoAlertManager.openIOSNativeAlert(title, content, [
        { text: cancel, style: 'cancel' },
        { text: remove, style: 'destructive', onPress: onDelete },
      ]);
      return;
    }
    VeltoAlertManager.addAlert({
      id: EAlert.prompt,
      title,
      content,
      isTextCenter: true,
      buttons: [
        { title: cancel, type: IButtonType.empty, onPress: VeltoAlertManager.closeAllAlerts },
        { title: remove, type: IButtonType.error, onPress: onDelete },
      ],
    });
  };
