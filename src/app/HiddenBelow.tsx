import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { globalStyles } from '@/components/theme';
import { restingPage } from '@/platform/drawing/restingPage';
import type { RootState } from '@/store/state';

interface HiddenBelowProps {
  /** Tells whether something lies over the children. */
  cover: (state: RootState) => boolean;
  children: ReactNode;
}

/** What is covered can't be reached: not by screen readers, nor by the browser's selection, search and print. */
export function HiddenBelow({ cover, children }: HiddenBelowProps) {
  const isCovered = useSelector(cover);
  return (
    <View aria-hidden={isCovered} style={[globalStyles.safeAreaViewStyleFlex, isCovered && restingPage]}>
      {children}
    </View>
  );
}
