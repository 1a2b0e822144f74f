import type { ReactElement } from 'react';
import { type GestureResponderEvent, StyleSheet, Text, View } from 'react-native';
import { Device } from '@/services/Device';
import { spokenNames } from '@/texts/spoken';
import type { TImage } from '../images';
import { EGeneralColors } from '../theme';
import { TouchableOpacity } from '../touchables';
import { VeltoImage } from '../VeltoImage';

export interface NavBarItem {
  title?: string;
  icon?: TImage;
  /** Shown in place of title and icon. */
  svgIcon?: ReactElement;
  disabled?: boolean;
  /** Takes no presses yet, but has the colour of an item that does. */
  isResting?: boolean;
  nonSquare?: boolean;
  onPress?: (press?: GestureResponderEvent) => void;
  /** What a screen reader calls the item; without it its title or its picture does. */
  accessibilityLabel?: string;
}

function ItemContent({ title, icon, svgIcon, disabled }: NavBarItem) {
  if (svgIcon) return svgIcon;
  const color = disabled ? EGeneralColors.secondary : EGeneralColors.primary;
  return (
    <>
      {title && <Text style={[styles.title, { color }]}>{title}</Text>}
      {icon && <VeltoImage name={icon} tintColor={color} style={[styles.icon, title && styles.gap]} />}
    </>
  );
}

const getFrame = ({ title, svgIcon }: NavBarItem) =>
  svgIcon ? styles.drawing : title ? styles.text : styles.square;

export function NavBarButton({ item }: { item: NavBarItem }) {
  const { title, icon, svgIcon, disabled, isResting, onPress, accessibilityLabel } = item;
  if (!title && !icon && !svgIcon) return null;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel ?? title ?? (icon && spokenNames[icon])}
      disabled={disabled || isResting}
      onPress={onPress}
      style={[styles.item, getFrame(item)]}
    >
      <ItemContent {...item} />
    </TouchableOpacity>
  );
}

/** As wide as the item on the other side, so that the title between them stays centred. */
export const NavBarPlaceholder = ({ item }: { item: NavBarItem }) => (
  <View aria-hidden style={[styles.item, getFrame(item), styles.placeholder]}>
    {item.title || item.svgIcon ? <ItemContent {...item} /> : null}
  </View>
);

const styles = StyleSheet.create({
  item: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: 44 },
  placeholder: { height: 0, overflow: 'hidden', opacity: 0 },
  square: { width: 44 },
  text: { paddingHorizontal: Device.isSE ? 10 : 16 },
  drawing: { marginHorizontal: 16 },
  title: { fontSize: 13, lineHeight: 18, letterSpacing: -0.08 },
  icon: { width: 24, height: 24 },
  gap: { marginLeft: 4 },
});
