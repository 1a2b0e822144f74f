import { useSelector } from 'react-redux';
import { ToastService } from '@/components';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import type { Loader } from '@/server/loaders';
import type { GroupSettings, ServerGroup } from '@/server/operations/models';
import { PERMISSION } from '@/services/PermissionService';
import { usePermission } from '@/services/usePermission';
import { employeesAC } from '@/store/actionCreatorIndex';
import { groupSettings } from '@/store/employees/groupSettings';
import { useSend } from '@/store/hooks/useSend';
import { getImpliedServices } from '@/store/product/groupServices';
import type { Recognition } from '@/store/requests/recognise';
import { getCurrentProductInfo, getProductId } from '@/store/selectorIndex';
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

interface GroupOption {
  code?: IServices;
  group?: ServerGroup;
  /** What the option needs in the settings of the group. */
  changes: Partial<GroupSettings>;
}

/** Buys a paid option for one group, once a press. */
export function useConnectGroupOption({ code, group, changes, ...options }: Options & GroupOption) {
  const productId = useSelector(getProductId);
  const info = useSelector(getCurrentProductInfo);
  const isAllowed = usePermission(PERMISSION.EDIT_GROUP);
  const { connect, isConnecting } = usePurchase(groupOptionRecognition, options);
  const opened = group && groupSettings(group);
  const settings = { ...opened, ...changes };
  const along = getImpliedServices(settings, info).filter((service) => service.code !== code);

  return {
    isConnecting,
    isAllowed,
    /** What the group's other settings need, and what costs money too. */
    along,
    connect: () => {
      if (!productId || !code || !opened) return;
      connect(
        employeesAC.editGroup({
          productId,
          groupId: group.id,
          opened,
          settings,
          paidServices: [...along, { code, isHidden: false }],
          loader: options.loader,
        }),
      );
    },
  };
}
