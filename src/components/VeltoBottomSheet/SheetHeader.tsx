import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, TouchableOpacity, View } from 'react-native';
import { Device } from '@/app/Device';
import { EFontWeight, EGeneralColors, ETextColors, EViewColors } from '../theme';

interface SheetButtonProps {
  text: string;
  onPress?: () => void;
  isEnabled?: boolean;
  isStretched?: boolean;
}

/** The cancel and the submit button: in the header on iOS, in the bar under the content on Android. */
export function SheetButton({ text, onPress, isEnabled = true, isStretched }: SheetButtonProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      disabled={!isEnabled}
      hitSlop={12}
      onPress={onPress}
      style={isStretched && styles.stretched}
    >
      <Text numberOfLines={1} style={[styles.buttonText, !isEnabled && styles.disabled]}>
        {text}
      </Text>
    </TouchableOpacity>
  );
}

interface SheetHeaderProps {
  title: string;
  titleHint?: ReactNode;
  titleTextStyle?: StyleProp<TextStyle>;
  useAndroidHeader?: boolean;
  isHeaderDeliverDisable?: boolean;
  left?: ReactNode;
  right?: ReactNode;
}

export function SheetHeader(props: SheetHeaderProps) {
  const { title, titleHint, titleTextStyle, useAndroidHeader, isHeaderDeliverDisable, left, right } = props;
  const hasAndroidTitle = Device.isAndroid || useAndroidHeader;
  // The buttons of a narrow iPhone leave no room for it.
  const isTitleShown = Device.isAndroid || !Device.isSE;
  return (
    <View
      style={[
        styles.header,
        Device.isAndroid && Boolean(titleHint) && styles.headerWithHint,
        !isHeaderDeliverDisable && styles.divider,
      ]}
    >
      {Device.isIOS && left}
      {isTitleShown && (
        <Text
          accessibilityRole="header"
          numberOfLines={1}
          style={[styles.title, hasAndroidTitle ? styles.androidTitle : styles.iosTitle, titleTextStyle]}
        >
          {title}
        </Text>
      )}
      {Device.isAndroid && titleHint}
      {Device.isIOS && right}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    height: 64,
    paddingTop: 20,
    paddingHorizontal: 23,
    borderColor: EViewColors.border,
    backgroundColor: EViewColors.background,
  },
  headerWithHint: { height: 84, paddingTop: 40 },
  divider: { borderBottomWidth: 1 },
  title: { flexShrink: 1, fontSize: 17, lineHeight: 22, color: EGeneralColors.black },
  androidTitle: { fontWeight: EFontWeight.bold },
  iosTitle: { flex: 1, textAlign: 'center' },
  buttonText: {
    fontSize: Device.isSE ? 15 : 17,
    lineHeight: 22,
    textAlign: 'center',
    color: ETextColors.link,
  },
  disabled: { color: EGeneralColors.secondary },
  stretched: { flex: 1 },
});
