/*
 * Joins a tab bar and a pager around one page index. Swipes and presses on the bar both end in
 * onIndexChange, which stores the page and tells the owner. A second state, restsAt, tracks
 * whether the pages have settled, and only then do the pages out of sight get the resting style.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { TabView } from 'react-native-tab-view';
import { isMotionReduced, sideArea, swipeArea } from '@/platform/drawing/motion';
import { restingPage } from '@/platform/drawing/restingPage';
import type { SwipeTabBarProps } from './types';
import { VeltoTabBar } from './VeltoTabBar';

export interface SwipeTab {
  /**
   * Serves as the route's key too, so labels must differ: of two equal ones, the first tab's page
   * would be rendered for both.
   */
  label: string;
  render: () => ReactNode;
}

export interface SwipeTabsProps {
  tabs: readonly SwipeTab[];
  initialPage?: number;
  /** Holds this page, whatever is pressed or swiped. */
  page?: number;
  onChangeTab?: (index: number) => void;
  /**
   * Called as a plain function, not mounted as a component, so hooks belong in the element it
   * returns, as with VeltoTabBar.
   */
  renderTabBar?: (props: SwipeTabBarProps) => ReactNode;
}

/** Pages side by side, changed by a swipe or by the bar above them. */
export function SwipeTabs(props: SwipeTabsProps) {
  const { tabs, initialPage = 0, page, onChangeTab, renderTabBar = VeltoTabBar } = props;
  const [ownPage, setOwnPage] = useState(page ?? initialPage);
  const index = page ?? ownPage;
  // None while the pages move: until then two of them are in sight.
  const [restsAt, setRestsAt] = useState<number | undefined>(index);

  return (
    <TabView
      navigationState={{ index, routes: tabs.map(({ label }) => ({ key: label, title: label })) }}
      onIndexChange={(next) => {
        // While the owner holds page, this changes nothing in sight, but onChangeTab still reports
        // the request so that the owner can follow it.
        setOwnPage(next);
        onChangeTab?.(next);
      }}
      onSwipeStart={() => setRestsAt(undefined)}
      onTabSelect={(selected) => setRestsAt(selected.index)}
      animationEnabled={!isMotionReduced()}
      style={sideArea}
      pagerStyle={swipeArea}
      renderTabBar={({ position, jumpTo }) =>
        renderTabBar({
          tabs: tabs.map(({ label }) => label),
          activeTab: index,
          goToPage: (next) => jumpTo(tabs[next]?.label ?? ''),
          position,
        })
      }
      renderScene={({ route }) => {
        const place = tabs.findIndex(({ label }) => label === route.key);
        // When index goes from 0 to 1 while restsAt is still 0, the two differ and no page rests
        // until the selection is reported.
        return (
          <View style={[{ flex: 1 }, restsAt === index && place !== index && restingPage]}>
            {tabs[place]?.render()}
          </View>
        );
      }}
    />
  );
}
