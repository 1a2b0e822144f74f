import { useContext } from 'react';
import { initialWindowMetrics, SafeAreaInsetsContext } from 'react-native-safe-area-context';

const useInsets = () => useContext(SafeAreaInsetsContext) ?? initialWindowMetrics?.insets;

/** The height of the system's own strip at the bottom edge, which nothing pressable may lie under. */
export const useBottomInset = () => useInsets()?.bottom ?? 0;

/** The height of the status bar, as far as the window reaches under it. */
export const useTopInset = () => useInsets()?.top ?? 0;
