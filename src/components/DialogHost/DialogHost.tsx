import { useCallback, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useBottomInset } from '@/platform/device/safeArea';
import { getIsVerifyOpen } from '@/store/selectorIndex';
import { DialogFrame } from './DialogFrame';
import { getDialogs, subscribe } from './layers';
import { setHost } from './measureInHost';

/** The one place where dialogs, sheets and menus are drawn. The application's root holds it once. */
export function DialogHost() {
  const dialogs = useSyncExternalStore(subscribe, getDialogs, getDialogs);
  // Whoever holds the phone must not see or press anything before the PIN; what was typed below it stays.
  const isHidden = useSelector(getIsVerifyOpen);
  const bottomInset = useBottomInset();
  const setView = useCallback((view: View | null) => setHost(view, bottomInset), [bottomInset]);

  return (
    <View
      ref={setView}
      collapsable={false}
      accessibilityViewIsModal={!isHidden && dialogs.some(({ isOpen }) => isOpen)}
      pointerEvents="box-none"
      style={[StyleSheet.absoluteFill, isHidden && styles.hidden]}
    >
      {dialogs.map((dialog, index) => (
        <DialogFrame
          key={dialog.key}
          dialog={dialog}
          isHidden={isHidden}
          isCovered={dialogs.slice(index + 1).some(({ isOpen }) => isOpen)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ hidden: { display: 'none' } });
