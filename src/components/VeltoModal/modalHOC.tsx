import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Device } from '@/services/Device';
import { selectIsOpen } from '@/store/selectorIndex';
import { VeltoModal } from './VeltoModal';

interface ModalSettings {
  /** The modal is open while the queue holds an entry with this id. */
  alertId: number;
  isNativeModal?: boolean;
  onRequestClose?: () => void;
  children?: ReactNode;
}

/** Shows a component in the middle of the dimmed screen. */
export const modalHOC = <Props extends object>(Component: ComponentType<Props>) =>
  function ModalContent({
    alertId,
    isNativeModal,
    onRequestClose,
    children,
    ...props
  }: Props & ModalSettings) {
    const isOpen = useSelector(selectIsOpen(alertId));
    return (
      <VeltoModal visible={isOpen} onRequestClose={onRequestClose} isNativeModal={isNativeModal}>
        <View style={styles.container}>
          <Component {...(props as unknown as Props)} />
          {children}
        </View>
      </VeltoModal>
    );
  };

const styles = StyleSheet.create({ container: { marginHorizontal: Device.isAndroid ? 20 : 0 } });
