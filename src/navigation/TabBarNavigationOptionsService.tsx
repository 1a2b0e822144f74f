/*
 * Supplies the bottom tab bar with the look, the visibility and the press handling of each tab.
 * getOptions brings these together: it looks the tab up in tabsData, greys it when another tab is
 * singled out, and hides the bar when the open screen is not a root. The one shared instance holds
 * two independent switches, one for greying and one for blocking presses, so a greyed tab still
 * reacts unless disableTabs was called as well.
 */
import type { BottomTabBarButtonProps, BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { getFocusedRouteNameFromRoute, type RouteProp } from '@react-navigation/native';
import { Image, StyleSheet, Text } from 'react-native';
import imageSources, { TImage } from '@/components/images';
import { EFontWeight, ETabBarColors } from '@/components/theme';
import { Pressable } from '@/components/touchables';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';

export enum ITabsName {
  dashboard = 'dashboard',
  employees = 'employees',
  finance = 'finance',
  history = 'history',
  more = 'more',
}

type TabRoute = RouteProp<Record<string, { isHideTabBar?: boolean } | undefined>>;

const { bottomTabNavigator: labels } = texts;

/**
 * The root serves twice: it stands in while a tab's open screen is unknown, and the roots together
 * are the screens that show the tab bar.
 */
const tabsData: Record<ITabsName, { image: TImage; label: string; root: IScreensNames }> = {
  dashboard: { image: TImage.home, label: labels.wats, root: IScreensNames.Dashboard },
  employees: { image: TImage.employee, label: labels.employees, root: IScreensNames.Employees },
  finance: { image: TImage.enable, label: labels.finance, root: IScreensNames.Finance },
  history: { image: TImage.history, label: labels.history, root: IScreensNames.History },
  more: { image: TImage.more, label: labels.settings, root: IScreensNames.MainSettings },
};

/** Draws a tab's icon in the colour that the tab bar chooses. */
export const TabBarIcon =
  (image: TImage, isGreyed = false) =>
  ({ color }: { color: string }) => (
    <Image
      source={imageSources[image]}
      resizeMode="contain"
      style={[styles.icon, { tintColor: color }, isGreyed && styles.greyed]}
    />
  );

/**
 * A long label shrinks to stay on one line, but to no less than 0.7 of its size, so 10 can become
 * 7.
 */
export const tabLabel =
  (text: string, isGreyed = false) =>
  ({ focused }: { focused: boolean }) => (
    <Text
      numberOfLines={1}
      adjustsFontSizeToFit
      minimumFontScale={0.7}
      style={[styles.label, focused && styles.focusedLabel, isGreyed && styles.greyed]}
    >
      {text}
    </Text>
  );

/** In the browser the library's own button is a link with the tab's parameters in its address. */
export const TabButton = ({ href, ref, style, ...props }: BottomTabBarButtonProps) => (
  <Pressable {...props} style={[style, styles.button]} />
);

/** What each tab draws and whether it reacts. The tab bar asks again whenever it is drawn. */
export class TabBarNavigationOptionsService {
  /**
   * The instance is built while the module loads and reads tabsData at once, so tabsData has to
   * stand above the class. The styles may stand below because they are read later, when options
   * are asked for.
   */
  private static instance = new TabBarNavigationOptionsService();
  static getInstance = () => TabBarNavigationOptionsService.instance;

  private readonly tabBarScreens = new Set<string>(Object.values(tabsData).map(({ root }) => root));
  private activeItemAndDisableOther: ITabsName | null = null;
  private isDisabled = false;

  getOptions(tab: ITabsName, route: TabRoute): BottomTabNavigationOptions {
    const { image, label } = tabsData[tab];
    // With finance singled out, history is greyed and finance is not; with null no tab is.
    const isGreyed = this.activeItemAndDisableOther !== null && this.activeItemAndDisableOther !== tab;
    return {
      tabBarIcon: TabBarIcon(image, isGreyed),
      tabBarLabel: tabLabel(label, isGreyed),
      tabBarAccessibilityLabel: label,
      ...(!this.isTabBarVisible(tab, route) && { tabBarStyle: styles.hidden }),
    };
  }

  /** The wizard points the user to one tab; null gives all of them their colours back. */
  setActiveItemAndDisableOther(tab: ITabsName | null) {
    this.activeItemAndDisableOther = tab;
  }

  /** Locks the tabs against presses, or unlocks them. */
  disableTabs = () => {
    // Each call flips the lock, so callers have to pair their calls: two in a row leave the tabs
    // as they were.
    this.isDisabled = !this.isDisabled;
  };

  onTabPress = (event: { preventDefault: () => void }) => {
    if (this.isDisabled) event.preventDefault();
  };

  isTabBarVisible(tab: ITabsName, route: TabRoute) {
    // The name is undefined until the nested navigator has a state or a screen was asked for
    // through the params.
    const screen = getFocusedRouteNameFromRoute(route) ?? tabsData[tab].root;
    // A root counts in whichever tab it is open: MainSettings above History keeps the bar, while
    // HistoryDetail hides it.
    return !route.params?.isHideTabBar && this.tabBarScreens.has(screen);
  }
}

const styles = StyleSheet.create({
  button: { padding: 0 },
  icon: { width: 28, height: 28 },
  label: {
    paddingVertical: 6,
    textAlign: 'center',
    fontSize: Device.windowWidth <= 480 ? 10 : 11,
    letterSpacing: -0.1,
    color: ETabBarColors.textInactive,
  },
  focusedLabel: { color: ETabBarColors.textActive, fontWeight: EFontWeight.bold },
  greyed: { opacity: 0.2 },
  hidden: { display: 'none' },
});
