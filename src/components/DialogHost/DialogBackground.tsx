import { type PropsWithChildren, useSyncExternalStore } from 'react';
import { View } from 'react-native';
import { globalStyles } from '../theme';
import { getDialogs, subscribe } from './layers';

const isDialogOpen = () => getDialogs().some(({ isOpen }) => isOpen);

/** What lies below the dialogs. Android's screen reader would read it out along with them. */
export function DialogBackground({ children }: PropsWithChildren) {
  const isCovered = useSyncExternalStore(subscribe, isDialogOpen, isDialogOpen);
  return (
    <View
      importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}
      style={globalStyles.safeAreaViewStyleFlex}
    >
      {children}
    </View>
  );
}
