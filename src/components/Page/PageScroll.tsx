import { type ReactNode, type Ref, useContext } from 'react';
import { type ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { KeyboardAwareScrollView } from '../KeyboardAwareScrollView';
import { StylesHelper } from '../theme';
import { EndRoom } from './endRoom';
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

/** What scrolls in a `Page`. Stands alone only in the tabs of one, and where the page must be scrolled by its `ref`. */
export function PageScroll({
  ref,
  children,
  onRefresh,
  isLoading,
  contentStyle,
}: PageScrollProps & { ref?: Ref<ScrollView> }) {
  const style = StyleSheet.flatten([styles.content, contentStyle]);
  const paddingBottom = Number(style.paddingBottom) + useContext(EndRoom);
  return (
    <KeyboardAwareScrollView
      ref={ref}
      refreshControl={useRefreshControl(onRefresh, isLoading)}
      contentContainerStyle={{ ...style, paddingBottom }}
    >
      {children}
    </KeyboardAwareScrollView>
  );
}

const side = StylesHelper.screenSide;

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 16, paddingTop: 16, paddingHorizontal: side, paddingBottom: 24 },
});
