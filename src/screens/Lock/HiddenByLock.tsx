import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { globalStyles } from '@/components/theme';
import { getIsVerifyOpen } from '@/store/selectorIndex';

/** Keeps screen readers from reading out what the lock covers. */
export const HiddenByLock = ({ children }: { children: ReactNode }) => (
  <View aria-hidden={useSelector(getIsVerifyOpen)} style={globalStyles.safeAreaViewStyleFlex}>
    {children}
  </View>
);
