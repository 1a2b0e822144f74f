import { type ReactNode, useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { type EStackNames, NavigationService } from '@/navigation/NavigationService';
import { Device } from '@/services/Device';
import { IVeltoStatusBarStyle } from '@/services/IVeltoStatusBarStyle';
import { appAC } from '@/store/actionCreatorIndex';
import { getIsVerifyOpen } from '@/store/selectorIndex';
import { DialogLayer } from '../DialogHost';
import { useChange } from '../hooks';

export interface VeltoModalProps {
  visible: boolean;
  children?: ReactNode;
  /** What a screen reader calls the dialog; without it the content names it. */
  label?: string;
  onShow?: () => void;
  /** The hardware back button and a press on the backdrop. */
  onRequestClose?: () => void;
  /** Escape and a press on the backdrop, when they mean something else than the back button. */
  onDismiss?: () => void;
  statusBarStyle?: IVeltoStatusBarStyle;
  statusBarPrevStyle?: IVeltoStatusBarStyle;
  /** The stack whose tab bar makes room while the modal shows. */
  stack?: EStackNames;
  /** On iOS such a modal leaves the status bar alone. */
  isNativeModal?: boolean;
  animationIn?: 'fadeIn' | 'slideInUp';
  animationOut?: 'fadeOut' | 'slideOutDown';
  /** No dimming and no press beside the content. */
  transparent?: boolean;
  isBottom?: boolean;
  styles?: StyleProp<ViewStyle>;
}

/** The wrapper of every dialog and sheet. All of them make way for the PIN. */
export const renderVeltoModal = function VeltoModal({
  visible,
  children,
  label,
  onShow,
  onRequestClose,
  onDismiss,
  statusBarStyle = IVeltoStatusBarStyle.modal,
  statusBarPrevStyle = IVeltoStatusBarStyle.default,
  stack,
  isNativeModal = false,
  animationIn = 'fadeIn',
  animationOut = 'fadeOut',
  transparent,
  isBottom,
  styles,
}: VeltoModalProps) {
  const dispatch = useDispatch();
  const isVerifyOpen = useSelector(getIsVerifyOpen);
  const isShown = visible && !isVerifyOpen;
  const [tabStack] = useState(stack);

  useChange(isShown, () => {
    if (isNativeModal && !Device.isAndroid) return;
    dispatch(appAC.setStatusBarColor(isShown ? statusBarStyle : statusBarPrevStyle));
  });

  useEffect(() => {
    if (!isShown || !tabStack) return;
    NavigationService.switchShowTabBar(tabStack, true, true)();
    return () => NavigationService.switchShowTabBar(tabStack, false, true)();
  }, [isShown, tabStack]);

  return (
    <DialogLayer
      visible={visible}
      label={label}
      onShow={onShow}
      onRequestClose={onRequestClose}
      onDismiss={onDismiss}
      isTransparent={transparent}
      isBottom={isBottom}
      isSlidingIn={animationIn === 'slideInUp'}
      isSlidingOut={animationOut === 'slideOutDown'}
      style={styles}
    >
      {children}
    </DialogLayer>
  );
};

export { renderVeltoModal as VeltoModal };
