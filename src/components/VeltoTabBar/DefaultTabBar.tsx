/*
 * Draws a row of equally wide tabs and slides one underline beneath them. The row measures itself
 * on layout, and that width gives both the underline's width and its travel per page. No selection
 * is kept here: a press only calls goToPage, and the marked tab changes once the owner passes a
 * new activeTab.
 */
import { useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { ownColors } from '@/platform/drawing/ownColors';
import { touchArea } from '@/platform/presses/touchArea';
import { TouchableOpacity } from '../touchables';
import type { SwipeTabBarProps, TabBarLook } from './types';

/** Tabs of equal width with an underline that follows the pages. */
export function DefaultTabBar(props: SwipeTabBarProps & TabBarLook) {
  const { tabs, activeTab, goToPage, position } = props;
  // Zero until the first layout, so the underline has no width before that.
  const [width, setWidth] = useState(0);
  const tabWidth = width / tabs.length;
  // With a position the underline can stand between two tabs: in a row 300 wide with 3 tabs,
  // position 1.5 puts it at 150. Without one it goes by whole tabs, activeTab 2 giving 200.
  const translateX = position ? Animated.multiply(position, tabWidth) : activeTab * tabWidth;
  return (
    <View
      accessibilityRole="tablist"
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.bar, { backgroundColor: props.backgroundColor }, props.style]}
    >
      {tabs.map((name, index) => {
        const isActive = index === activeTab;
        return (
          <TouchableOpacity
            key={name}
            accessibilityRole="tab"
            accessibilityState={{ selected: isActive }}
            aria-selected={isActive}
            {...touchArea(2)}
            onPress={() => goToPage(index)}
            style={[styles.tab, props.tabStyle]}
          >
            <Text
              numberOfLines={1}
              style={[{ color: isActive ? props.activeTextColor : props.inactiveTextColor }, props.textStyle]}
            >
              {name}
            </Text>
          </TouchableOpacity>
        );
      })}
      <Animated.View
        style={[styles.underline, props.underlineStyle, { width: tabWidth, transform: [{ translateX }] }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row' },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 8 },
  underline: { ...ownColors, position: 'absolute', left: 0, bottom: 0 },
});
