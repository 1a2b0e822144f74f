/*
 * Shows the chosen text as a button and lets the user pick another from a menu drawn in the dialog
 * host. A press first measures the trigger within the host, and only the answer sets the menu's
 * corner and opens it, so the menu appears in its place at once. The choice itself belongs to the
 * parent: a pressed row reports its index and closes the menu, and the new text shows once
 * `selectedIndex` comes back changed.
 */
import { useRef, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { touchArea } from '@/platform/presses/touchArea';
import { DialogLayer, measureInHost } from '../DialogHost';
import { EnvelopeIcon, ListCheckmarkIcon } from '../icons';
import { EFontWeight, EGeneralColors, ETextColors, EViewColors, StylesHelper } from '../theme';
import { Pressable, TouchableOpacity } from '../touchables';

export interface DropdownProps {
  /**
   * The texts are also the keys of the rows, so no two may be equal.
   */
  list: readonly string[];
  /**
   * An index outside the list leaves the trigger without text and no row checked.
   */
  selectedIndex: number;
  onChange: (index: number) => void;
  /** Of the trigger, whose text is smaller then. */
  parentStyles?: StyleProp<ViewStyle>;
}

/** The menu's distance from the trigger's top. */
const DROP = 30;
/**
 * Both the least distance from the host's edges and the padding above and below the rows.
 */
const EDGE = 8;
/**
 * Fixed, so that the menu's height is known from the number of rows before it is drawn.
 */
const ROW_HEIGHT = 44;

/** The chosen text of a list with a caret; a press opens the list under it. */
export function Dropdown({ list, selectedIndex, onChange, parentStyles }: DropdownProps) {
  const trigger = useRef<View>(null);
  const [corner, setCorner] = useState<ViewStyle>();
  const [isOpen, setIsOpen] = useState(false);

  // Without a mounted host or trigger the callback doesn't run and the menu stays closed.
  const open = () =>
    measureInHost(trigger.current, ({ left, top, width, hostWidth, hostHeight }) => {
      // Three edges: the menu's two paddings and the distance below it. With 3 rows in a host 796
      // high this is 796 - 132 - 24 = 640, so a trigger at 780 gets its menu at 640 and not at
      // 810. A list too long for the host makes this small or negative; the menu then starts at
      // `EDGE` and its rows scroll.
      const lowestTop = hostHeight - list.length * ROW_HEIGHT - EDGE * 3;
      const right = hostWidth - left - width;
      setCorner({
        top: Math.max(Math.min(top + DROP, lowestTop), EDGE),
        // The menu is wider than the trigger and grows into the free side.
        ...(left < right ? { left: Math.max(left, EDGE) } : { right: Math.max(right, EDGE) }),
      });
      setIsOpen(true);
    });
  const close = () => setIsOpen(false);

  return (
    <>
      <View ref={trigger} collapsable={false}>
        <Pressable
          aria-expanded={isOpen}
          {...touchArea(12)}
          onPress={open}
          style={[styles.trigger, parentStyles]}
        >
          <Text style={[styles.triggerText, Boolean(parentStyles) && styles.smallText]}>
            {list[selectedIndex]}
          </Text>
          <EnvelopeIcon />
        </Pressable>
      </View>
      <DialogLayer
        visible={isOpen}
        label={list[selectedIndex]}
        backdropColor="transparent"
        onRequestClose={close}
      >
        <View style={[styles.menu, corner]}>
          <ScrollView bounces={false}>
            <View role="radiogroup" aria-label={list[selectedIndex]}>
              {list.map((text, index) => {
                const isSelected = index === selectedIndex;
                return (
                  <TouchableOpacity
                    key={text}
                    accessibilityRole="radio"
                    aria-checked={isSelected}
                    onPress={() => {
                      // Also runs for the row that is chosen already.
                      onChange(index);
                      close();
                    }}
                    style={[styles.option, index < list.length - 1 && styles.separated]}
                  >
                    <Text style={styles.optionText}>{text}</Text>
                    {isSelected && <ListCheckmarkIcon />}
                  </TouchableOpacity>
                );
              })}
            </View>
          </ScrollView>
        </View>
      </DialogLayer>
    </>
  );
}

/**
 * `menu` and `option` share their padding and height with the sum in `open`; change them through
 * the constants, or low menus end in the wrong place.
 */
const styles = StyleSheet.create({
  trigger: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  triggerText: { marginRight: 3, fontSize: 15, textAlign: 'right', color: ETextColors.dark },
  smallText: { fontSize: 13, lineHeight: 18, fontWeight: EFontWeight.medium },
  menu: {
    position: 'absolute',
    minWidth: 200,
    maxWidth: '90%',
    maxHeight: '95%',
    paddingVertical: EDGE,
    borderRadius: 20,
    backgroundColor: EViewColors.segmentBackground,
    elevation: 8,
    shadowColor: EViewColors.bannerShadow,
    shadowOffset: { width: 0, height: 4 },
    shadowOpacity: 0.2,
    shadowRadius: 16,
  },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    height: ROW_HEIGHT,
    paddingHorizontal: 16,
  },
  separated: { borderBottomWidth: StylesHelper.thinLine, borderColor: EGeneralColors.headerBorder },
  optionText: { flexShrink: 1, fontSize: 17, color: ETextColors.dark },
});
