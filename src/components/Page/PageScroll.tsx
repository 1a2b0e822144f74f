import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Device } from '@/services/Device';
import { KeyboardAwareScrollView } from '../KeyboardAwareScrollView';
import { useRefreshControl } from './useRefreshControl';

export interface PageScrollProps {
  children?: ReactNode;
  /** Pulling down loads anew; in a browser a small button does the same. */
  onRefresh?: () => void;
  /** Keeps the spinner of a pull until the load ends. */
  isLoading?: boolean;
  /** For a page whose content isn't made of cards. */
  contentStyle?: StyleProp<ViewStyle>;
}

/** What scrolls in a `Page`. Stands alone only in the tabs of one. */
export function PageScroll({ children, onRefresh, isLoading, contentStyle }: PageScrollProps) {
  return (
    <KeyboardAwareScrollView
      refreshControl={useRefreshControl(onRefresh, isLoading)}
      contentContainerStyle={[styles.content, contentStyle]}
    >
      {children}
    </KeyboardAwareScrollView>
  );
}

const side = Device.isSE ? 8 : 16;

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 16, paddingTop: 16, paddingHorizontal: side, paddingBottom: 24 },
});
