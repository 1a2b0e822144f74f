import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import { TabView } from 'react-native-tab-view';
import { isMotionReduced } from '@/platform/motion';
import { restingPage } from '@/platform/restingPage';
import type { SwipeTabBarProps } from './types';
import { VeltoTabBar } from './VeltoTabBar';

/** By then a page that was left is out of sight. */
const MOVE_TIME = 500;

export interface SwipeTab {
  label: string;
  render: () => ReactNode;
}

export interface SwipeTabsProps {
  tabs: readonly SwipeTab[];
  initialPage?: number;
  /** Holds this page, whatever is pressed or swiped. */
  page?: number;
  onChangeTab?: (index: number) => void;
  renderTabBar?: (props: SwipeTabBarProps) => ReactNode;
}

/** Pages side by side, changed by a swipe or by the bar above them. */
export function SwipeTabs(props: SwipeTabsProps) {
  const { tabs, initialPage = 0, page, onChangeTab, renderTabBar = VeltoTabBar } = props;
  const [ownPage, setOwnPage] = useState(page ?? initialPage);
  const index = page ?? ownPage;
  const [restsAt, setRestsAt] = useState<number | undefined>(index);

  useEffect(() => {
    const timer = setTimeout(() => setRestsAt(index), MOVE_TIME);
    return () => clearTimeout(timer);
  }, [index]);

  return (
    <TabView
      navigationState={{ index, routes: tabs.map(({ label }) => ({ key: label, title: label })) }}
      onIndexChange={(next) => {
        setOwnPage(next);
        onChangeTab?.(next);
      }}
      onSwipeStart={() => setRestsAt(undefined)}
      onSwipeEnd={() => setTimeout(() => setRestsAt(index), MOVE_TIME)}
      animationEnabled={!isMotionReduced()}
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
        return (
          <View style={[{ flex: 1 }, restsAt === index && place !== index && restingPage]}>
            {tabs[place]?.render()}
          </View>
        );
      }}
    />
  );
}
