/*
 * Lays tabs of uneven width in a sideways scrolling row and moves an underline to the active one.
 * Each tab reports its width on layout; the render derives the active tab's left edge and width
 * from these, and an effect animates a shift and a stretch towards them. The swipe's position is
 * not read here, so the underline sets off when activeTab changes, not while a finger drags.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, ScrollView, StyleSheet, Text, View } from 'react-native';
import { hasNativeDriver, isMotionReduced } from '@/platform/drawing/motion';
import { ownColors } from '@/platform/drawing/ownColors';
import { EFontWeight, EGeneralColors, ETextCategory, ETextColor } from '../theme';
import { TouchableOpacity } from '../touchables';
import { VeltoText } from '../VeltoText';
import type { SwipeTabBarProps, TabBarLook } from './types';

const MOVE_TIME = 200;
/** Until the tabs have been laid out. */
const FIRST_WIDTH = 102.5;

export interface ScrollableTabBarProps extends SwipeTabBarProps, TabBarLook {
  /**
   * Null or undefined falls back to the bar's own text; anything else replaces that text together
   * with its autoSecretaryActive dot.
   */
  renderTab?: (name: string, index: number, isActive: boolean) => ReactNode;
}

/** As many tabs as there are, each as wide as its name; the underline is stretched from one to the next. */
export function ScrollableTabBar(props: ScrollableTabBarProps) {
  const { tabs, activeTab, goToPage, renderTab, autoSecretaryActive } = props;
  const [widths, setWidths] = useState<readonly number[]>([FIRST_WIDTH]);
  const [translateX] = useState(() => new Animated.Value(0));
  const [scaleX] = useState(() => new Animated.Value(1));

  // The underline is laid out at the first tab's width and merely scaled for the others, since the
  // native driver can animate transforms but not a width.
  const baseWidth = widths[0] ?? FIRST_WIDTH;
  // A tab not yet measured counts as wide as the first, which gives a scale of 1.
  const width = widths[activeTab] ?? baseWidth;
  const left = widths.slice(0, activeTab).reduce((sum, each) => sum + each, 0);
  // With widths 100 and 60 and tab 1 active, left is 100, the shift is 100 + (60 - 100) / 2 = 80
  // and the scale is 0.6. The line's middle then lies at 130 and it covers 100 to 160, exactly the
  // second tab.
  useEffect(() => {
    const move = (value: Animated.Value, toValue: number) =>
      Animated.timing(value, {
        toValue,
        duration: isMotionReduced() ? 0 : MOVE_TIME,
        easing: Easing.ease,
        useNativeDriver: hasNativeDriver,
      });
    // The underline grows from its middle.
    const moves = Animated.parallel([
      move(translateX, left + (width - baseWidth) / 2),
      move(scaleX, width / baseWidth),
    ]);
    moves.start();
    // Stops a move that a newer one replaces; the next starts from where the underline stands.
    return () => moves.stop();
  }, [left, width, baseWidth, translateX, scaleX]);

  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.scroll}>
      <View style={[styles.row, props.style]}>
        {tabs.map((name, index) => {
          const isActive = index === activeTab;
          return (
            <TouchableOpacity
              key={name}
              accessibilityRole="button"
              accessibilityLabel={name}
              accessibilityState={{ selected: isActive }}
              aria-pressed={isActive}
              onPress={() => goToPage(index)}
              onLayout={({ nativeEvent }) =>
                setWidths((before) => {
                  // Several tabs may report before the next render, so each builds on the latest
                  // array. It must be a copy: React ignores an update that returns the same array.
                  const next = [...before];
                  next[index] = nativeEvent.layout.width;
                  return next;
                })
              }
              style={[
                styles.tab,
                index === 0 && styles.firstTab,
                index === tabs.length - 1 && styles.lastTab,
                props.tabStyle,
              ]}
            >
              {renderTab?.(name, index, isActive) ?? (
                <Text
                  style={[
                    { color: isActive ? props.activeTextColor : props.inactiveTextColor },
                    isActive && styles.active,
                    props.textStyle,
                  ]}
                >
                  {name}
                  {autoSecretaryActive && index === 1 && (
                    <VeltoText category={ETextCategory.body} color={ETextColor.accent}>
                      {'\u00a0•'}
                    </VeltoText>
                  )}
                </Text>
              )}
            </TouchableOpacity>
          );
        })}
        <Animated.View
          style={[
            styles.underline,
            { width: baseWidth, transform: [{ translateX }, { scaleX }] },
            props.underlineStyle,
          ]}
        />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, backgroundColor: EGeneralColors.darkGrey },
  row: { flexDirection: 'row', height: 50 },
  tab: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12, paddingBottom: 10 },
  firstTab: { paddingLeft: 24 },
  lastTab: { paddingRight: 24 },
  active: { fontWeight: EFontWeight.bold },
  underline: {
    ...ownColors,
    position: 'absolute',
    left: 0,
    bottom: 0,
    height: 4,
    backgroundColor: EGeneralColors.primary,
  },
});
