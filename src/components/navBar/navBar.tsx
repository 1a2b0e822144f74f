/*
 * Draws the header row: a back button or a left item, then a title or a custom view, then a right
 * item. Each side also holds a placeholder made from the opposite side's item, which keeps the
 * title in the middle. The only state of its own is the flag that puts the back button to rest,
 * cleared by a timer after mounting. A press on back goes to the caller's action if there is one,
 * otherwise to the navigation.
 */
import { memo, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { NavigationService } from '@/navigation/NavigationService';
import { useOwnNavigation } from '@/navigation/screenNavigation';
import { Device } from '@/services/Device';
import { useFittingLine, useIsEnlarged } from '../hooks';
import { TImage } from '../images';
import { dismissKeyboard } from '../KeyboardHideWrapper';
import { EFontWeight, EGeneralColors, StylesHelper } from '../theme';
import { NavBarButton, type NavBarItem, NavBarPlaceholder } from './NavBarItem';

const BACK_DELAY = 2000;

export interface NavBarProps {
  title?: string;
  /**
   * Drawn only under a `title`; beside a `titleView` it is ignored.
   */
  subTitle?: string;
  /** The middle of a header without a `title`. */
  titleView?: ReactNode;
  /** Only shown together with `hidesBackButton`. */
  leftNavBarItem?: NavBarItem;
  rightNavBarItem?: NavBarItem;
  hidesBackButton?: boolean;
  /**
   * Replaces going back altogether, so the action has to leave the screen itself if that is
   * wanted.
   */
  backButtonAction?: () => void;
  /**
   * Drops the bottom line and pulls the bar up by 3, unless `transparentWATS` is set, which drops
   * both.
   */
  isTransparent?: boolean;
  transparentWATS?: boolean;
  /** The back button takes no presses for the first two seconds. */
  isDelay?: boolean;
}

/** The header of every screen. */
export const navBar = memo(function NavBar({
  title,
  subTitle,
  titleView,
  leftNavBarItem,
  rightNavBarItem,
  hidesBackButton = false,
  backButtonAction,
  isTransparent,
  transparentWATS,
  isDelay = false,
}: NavBarProps) {
  const navigation = useOwnNavigation();
  const titleFit = useFittingLine(0.8);
  const subTitleFit = useFittingLine();
  const isEnlarged = useIsEnlarged();
  // `isDelay` counts only at mounting: changing the prop later neither starts nor ends a rest.
  const [isBackDisabled, setIsBackDisabled] = useState(isDelay);
  // Runs without `isDelay` too, where setting false over false changes nothing. The empty
  // dependency list keeps a new render from restarting the wait, and the cleanup stops the timer
  // when the header goes away.
  useEffect(() => {
    const timer = setTimeout(() => setIsBackDisabled(false), BACK_DELAY);
    return () => clearTimeout(timer);
  }, []);

  const backItem: NavBarItem = {
    icon: TImage.ic_back,
    isResting: isBackDisabled,
    // Without a navigation from the hook, the app-wide service goes back instead.
    onPress: () => {
      if (backButtonAction) backButtonAction();
      else (navigation ?? NavigationService).goBack();
    },
  };
  // With the back button shown, a left item is dropped here but still counts in `balance`: the
  // right side then keeps room for it, not for the back icon.
  const leftItem = hidesBackButton ? leftNavBarItem : backItem;
  // The right side balances a left item that isn't shown too.
  const balance = leftNavBarItem ?? (hidesBackButton ? undefined : backItem);
  // What only keeps the title in the middle gives way to an enlarged one. Items with texts keep their width.
  const getWidth = (item?: NavBarItem) =>
    isEnlarged && !item?.title && !item?.svgIcon && [styles.yielding, item && styles.square];

  // In an enlarged header a side without an item of its own may shrink to 12, and one with a plain
  // icon to 44, because `square` comes after `yielding` and wins.
  return (
    <View
      onStartShouldSetResponderCapture={dismissKeyboard}
      style={[
        styles.bar,
        !isTransparent && !transparentWATS && styles.border,
        isTransparent && !transparentWATS && styles.raised,
      ]}
    >
      {(leftItem || rightNavBarItem) && (
        <View style={[styles.left, getWidth(leftItem), !hidesBackButton && isBackDisabled && styles.faded]}>
          {leftItem && <NavBarButton item={leftItem} />}
          {rightNavBarItem && <NavBarPlaceholder item={rightNavBarItem} />}
        </View>
      )}
      {(title || titleView) && (
        <View style={styles.middle}>
          {title ? (
            <>
              <Text
                accessibilityRole="header"
                aria-level={1}
                numberOfLines={1}
                {...titleFit}
                style={styles.title}
              >
                {title}
              </Text>
              {subTitle && (
                <Text numberOfLines={1} {...subTitleFit} style={styles.subTitle}>
                  {subTitle}
                </Text>
              )}
            </>
          ) : (
            titleView
          )}
        </View>
      )}
      {(rightNavBarItem || balance) && (
        <View style={[styles.right, getWidth(rightNavBarItem)]}>
          {rightNavBarItem && <NavBarButton item={rightNavBarItem} />}
          {balance && <NavBarPlaceholder item={balance} />}
        </View>
      )}
    </View>
  );
});

/**
 * `yielding` shrinks with a factor of 1000 against 1 for `middle`, so the sides give way long
 * before the title is cut.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: '100%',
    height: Device.isIOS ? 44 : 56,
    backgroundColor: EGeneralColors.primaryWATSBackground,
  },
  border: {
    borderBottomWidth: StylesHelper.thinLine,
    borderBottomColor: EGeneralColors.headerBorder,
  },
  raised: { marginTop: -3 },
  left: { alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  yielding: { flexShrink: 1000, minWidth: 12 },
  square: { minWidth: 44 },
  faded: { opacity: 0.5 },
  middle: { flexGrow: 1, flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
  title: {
    fontSize: Device.isSE ? 15 : 17,
    lineHeight: 20,
    fontWeight: EFontWeight.bold,
    color: EGeneralColors.black,
  },
  subTitle: { fontSize: 13, lineHeight: 15, color: EGeneralColors.secondary },
});

export { navBar as NavBar };
