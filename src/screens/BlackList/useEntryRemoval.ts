/*
 * Removes entries of the black list: askToRemove shows a confirmation, and only its onConfirm
 * reports the event and sends the request. useSend follows the request through the shared loader
 * and gets a recognition that reads the list again and looks for the entry in it.
 */
import { askBeforeLoss } from '@/components';
import { ILoaderName, Loader } from '@/server/loaders';
import { type BlackListNumber, IBlackListNumberType } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { ErrorHandler } from '@/services/ErrorHandler';
import { IVRAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import type { Recognition } from '@/store/requests/recognise';
import { getBlackListInfo } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';

const { deletePhoneNumber, deleteSipNumber, deleteNumberPhoneConfirm, deleteNumberSipConfirm } =
  texts.dashboard.settings.blackList;

const loader = new Loader(ILoaderName.RemoveNumberFromBlackList);
/**
 * Exported so that whoever loads the list can use the very loader that the recognition reads with.
 */
export const listLoader = new Loader(ILoaderName.LoadBlackList);

const recognition: Recognition = {
  read: ({ payload: { productId } }) => IVRAC.loadBlackListStart({ productId, loader: listLoader }),
  loader: listLoader,
  // Tells whether the entry is still listed. With ids 7 and 9 stored, a removal of 9 gives [true]
  // before and [false] after. An empty list also gives [false], but a list that isn't loaded gives
  // undefined, which means unknown rather than gone.
  marks: (state, { payload: { numberId } }) => {
    const entries = getBlackListInfo(state)?.list_numbers;
    return entries && [entries.some(({ number_id }) => number_id === numberId)];
  },
};

/** Deletes entries of the black list, each once the user has confirmed it. */
export function useEntryRemoval(productId: string, onDone?: () => void) {
  const { send, isSending } = useSend({
    loader,
    order: { recognition },
    onDone,
    onFailed: () => ErrorHandler.alert(),
  });

  // The type picks the wording and also travels with the request; a missing number is shown as
  // empty text, since the id is what identifies the entry.
  const askToRemove = ({ number_type: type, number, number_id: numberId }: BlackListNumber) => {
    const isPhone = type === IBlackListNumberType.tel;
    askBeforeLoss({
      title: isPhone ? deletePhoneNumber : deleteSipNumber,
      text: (isPhone ? deleteNumberPhoneConfirm : deleteNumberSipConfirm)(number ?? ''),
      onConfirm: () => {
        AnalyticsService.reportEvent(TEvent.Blacklist_Delete);
        send(IVRAC.removeNumberFromBlackListStart({ productId, numberId, loader, type }));
      },
    });
  };

  return { askToRemove, isRemoving: isSending };
}
