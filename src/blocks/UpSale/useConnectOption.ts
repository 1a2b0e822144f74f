import { useSelector, useStore } from 'react-redux';
import { ToastService } from '@/components';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import type { Loader } from '@/server/loaders';
import type { GroupSettings, ServerGroup } from '@/server/operations/models';
import { employeesAC } from '@/store/actionCreatorIndex';
import { groupSettings } from '@/store/employees/groupSettings';
import { useSend } from '@/store/hooks/useSend';
import type { Recognition } from '@/store/requests/recognise';
import { getProductId } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import type { IServices } from '@/texts/enums/services';
import { groupOptionRecognition, recogniseOption } from './recognitions';

interface Options {
  loader: Loader;
  /** Of a screen that closes when the option is connected. */
  navigation?: Pick<ScreenNavigation, 'goBack'>;
  /** Told also when the screen has closed meanwhile. */
  onEnd?: (isConnected: boolean) => void;
  /** Follows where the screen is still open. */
  onDone?: () => void;
  failedText?: string;
}

function usePurchase(recognition: Recognition, options: Options) {
  const { loader, navigation, onEnd, onDone, failedText = texts.global.paidServiceError } = options;
  const { send, isSending } = useSend({
    loader,
    onEnd,
    onDone: () => {
      ToastService.getInstance().show(texts.global.paidServiceConfirm);
      navigation?.goBack();
      onDone?.();
    },
    failedText,
    order: {
      recognition,
      lostText: texts.global.paidServiceLost,
      doneText: texts.global.paidServiceConfirm,
    },
  });

  return { connect: send, isConnecting: isSending };
}

/** Buys a paid option of the whole exchange, once a press. */
export const useConnectOption = ({ code, ...options }: Options & { code: IServices }) =>
  usePurchase(recogniseOption(useSelector(getProductId) ?? '', code), options);

/** Buys a paid option for one group, once a press. */
export function useConnectGroupOption(options: Options) {
  const { getState } = useStore<RootState>();
  const { connect, isConnecting } = usePurchase(groupOptionRecognition, options);
  return {
    isConnecting,
    /** The changes are what the option needs in the settings of the group. */
    connect: (code: IServices, group: ServerGroup, changes: Partial<GroupSettings>) => {
      const productId = getProductId(getState());
      if (!productId) return;
      const opened = groupSettings(group);
      connect(
        employeesAC.editGroup({
          productId,
          groupId: group.id,
          opened,
          settings: { ...opened, ...changes },
          paidServices: [{ code }],
          loader: options.loader,
        }),
      );
    },
  };
}
