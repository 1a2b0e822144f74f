import { type ReactNode, useContext, useMemo } from 'react';
import { SafeAreaInsetsContext, SafeAreaProvider } from 'react-native-safe-area-context';

/** The column stands in the middle of the window, so a notch at the side of a phone held sideways never meets it. */
function WithoutSides({ children }: { children: ReactNode }) {
  const { top = 0, bottom = 0 } = useContext(SafeAreaInsetsContext) ?? {};
  const insets = useMemo(() => ({ top, bottom, left: 0, right: 0 }), [top, bottom]);
  return <SafeAreaInsetsContext value={insets}>{children}</SafeAreaInsetsContext>;
}

export const AppFrame = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider>
    <WithoutSides>{children}</WithoutSides>
  </SafeAreaProvider>
);
