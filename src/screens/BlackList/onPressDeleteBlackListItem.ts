/*
 * Builds a press handler that shows a confirmation worded for a phone number or for a SIP number.
 * Nothing is deleted here: onDelete runs only as the confirmation's onConfirm.
 */
import { askBeforeLoss } from '@/components';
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
  () =>
    askBeforeLoss({
      title: isPhoneForm ? deletePhoneNumber : deleteSipNumber,
      text: isPhoneForm ? deleteNumberPhoneConfirm(number) : deleteNumberSipConfirm(number),
      onConfirm: onDelete,
    });
