import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { globalStyles } from '@/components/theme';
import type { RootState } from '@/store/state';

interface HiddenBelowProps {
  /** Tells whether something lies over the children. */
  cover: (state: RootState) => boolean;
  children: ReactNode;
}

/** Keeps screen readers from reading out and pressing what is covered. */
export const HiddenBelow = ({ cover, children }: HiddenBelowProps) => (
  <View aria-hidden={useSelector(cover)} style={globalStyles.safeAreaViewStyleFlex}>
    {children}
  </View>
);
