import { type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type Edge, SafeAreaView } from 'react-native-safe-area-context';
import { useBottomInset } from '@/platform/device/safeArea';
import { MainLoader } from '../MainLoader';
import { NavBar, type NavBarProps } from '../navBar';
import { EGeneralColors, EViewColors, StylesHelper } from '../theme';
import { EndRoom } from './endRoom';
import { PageScroll, type PageScrollProps } from './PageScroll';

export interface PageProps extends NavBarProps, PageScrollProps {
  /** Stands in place of the header bar; null for a page without one. */
  header?: ReactNode;
  /** Stays between the header and what scrolls: a search, a period. */
  top?: ReactNode;
  /** Stays at the bottom: buttons, 12 apart. */
  footer?: ReactNode;
  footerStyle?: StyleProp<ViewStyle>;
  /** False when the children fill the page and scroll and refresh by themselves: a `LongList`, tabs, a web page. */
  scrolls?: boolean;
  /** What stands at the end stays clear of the system's strip, as a footer does: a field, a page of the web. */
  isEndClear?: boolean;
  background?: string;
  /** The first page of a tab: the tab bar stays below it, and there is no way back. */
  isTabRoot?: boolean;
  /** Stands in a tab of another page, which is the landmark and keeps clear of the system's strips. */
  isInner?: boolean;
  /** Covers the page, header included, until a change has its outcome. */
  isBusy?: boolean;
  testID?: string;
}

// The header and the footer reach under the system's strips with their own colours.
const topEdge: readonly Edge[] = ['top'];
const bottomEdge: readonly Edge[] = ['bottom'];
const sides: readonly Edge[] = ['left', 'right'];
const noEdges: readonly Edge[] = [];

/**
 * The frame of every screen: header, safe area, background, scrolling, keyboard, a landmark for screen readers.
 * It takes all that `navBar` takes. Cards stand 16 from the sides and from each other; the last one 24 above the end.
 *
 *     <Page
 *       title={texts.employees.title}
 *       rightNavBarItem={{ icon: TImage.ic_add, onPress: addEmployee }}
 *       onRefresh={loadData}
 *       isLoading={requestState === RequestState.in_progress}
 *       footer={<VeltoButton title={texts.global.save} onPress={save} />}
 *     >
 *       <Loadable state={requestState} data={employee} onRetry={loadData}>
 *         {(employee) => <EmployeeCard employee={employee} />}
 *       </Loadable>
 *     </Page>
 *
 * With tabs inside, `scrolls={false}`, and each tab's content in a `PageScroll`. Sheets and alerts may stand
 * anywhere among the children.
 */
export function Page({
  header,
  top,
  footer,
  footerStyle,
  scrolls = true,
  isEndClear = false,
  background = EViewColors.background,
  isTabRoot = false,
  isInner = false,
  isBusy = false,
  testID,
  onRefresh,
  isLoading,
  contentStyle,
  children,
  ...navBarProps
}: PageProps) {
  const hasBar = header === undefined;
  const strip = useBottomInset();
  const outerRoom = useContext(EndRoom);
  // The tab bar keeps clear of the system's strip by itself.
  const room = isInner ? outerRoom : isTabRoot ? 0 : strip;
  const endEdge = room ? bottomEdge : noEdges;
  const edges = [...sides, ...(hasBar ? noEdges : topEdge), ...(isEndClear && !footer ? endEdge : noEdges)];
  return (
    <SafeAreaView
      role={isInner ? undefined : 'main'}
      testID={testID}
      edges={isInner ? noEdges : edges}
      style={[styles.page, { backgroundColor: background }]}
    >
      {hasBar ? (
        <SafeAreaView edges={isInner ? noEdges : topEdge} style={styles.header}>
          <NavBar hidesBackButton={isTabRoot} {...navBarProps} />
        </SafeAreaView>
      ) : (
        header
      )}
      {top}
      <EndRoom value={footer || isEndClear ? 0 : room}>
        {scrolls ? (
          <PageScroll onRefresh={onRefresh} isLoading={isLoading} contentStyle={contentStyle}>
            {children}
          </PageScroll>
        ) : (
          <View style={[styles.body, contentStyle]}>{children}</View>
        )}
      </EndRoom>
      {footer && (
        <SafeAreaView edges={endEdge} style={[styles.footer, footerStyle]}>
          {footer}
        </SafeAreaView>
      )}
      {isBusy && <MainLoader isBlur isContained />}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { backgroundColor: EGeneralColors.primaryWATSBackground },
  body: { flex: 1 },
  // As far from the sides as what scrolls above.
  footer: { gap: 12, paddingVertical: 16, paddingHorizontal: StylesHelper.screenSide },
});
