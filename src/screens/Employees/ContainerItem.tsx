/*
 * Draws one row of a card: an icon column, a title with an optional second line, an optional value
 * and a chevron. Whether onPress is given decides both the chevron and the wrapper, so a row that
 * leads nowhere is a plain view rather than a disabled button.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/components';
import { ChevronIcon } from '@/components/icons';
import { EGeneralColors, ETabBarColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';

/** Where the texts of the card's rows begin. */
export const CARD_TEXT_START = 56;

interface ContainerItemProps {
  Icon?: ComponentType<{ fill?: string }>;
  title: string;
  subtitle?: string;
  /** Stands before the chevron. */
  value?: string;
  /** Without it the row leads nowhere. */
  onPress?: () => void;
  disabled?: boolean;
}

/** A row of an employee's card. */
export function ContainerItem({ Icon, title, subtitle, value, onPress, disabled }: ContainerItemProps) {
  const content = (
    <>
      <View style={styles.icon}>{Icon && <Icon fill={ETabBarColors.iconInactive} />}</View>
      <View style={styles.lines}>
        <VeltoText numberOfLines={2} style={styles.title}>
          {title}
        </VeltoText>
        {subtitle && <VeltoText style={styles.subtitle}>{subtitle}</VeltoText>}
      </View>
      {value && <VeltoText style={styles.value}>{value}</VeltoText>}
      {onPress && <ChevronIcon />}
    </>
  );
  // Without a subtitle the second entry is false, which React Native skips; with one the minimum
  // height goes from 52 to 64.
  const style = [styles.row, Boolean(subtitle) && styles.high];
  return onPress ? (
    <Pressable disabled={disabled} onPress={onPress} style={style}>
      {content}
    </Pressable>
  ) : (
    <View style={style}>{content}</View>
  );
}

/**
 * The icon column is 56 - 16 = 40 wide, so after the row's left padding of 16 the texts begin at
 * CARD_TEXT_START. It is drawn even without an Icon, which keeps the titles aligned.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    paddingVertical: 8,
    paddingLeft: 16,
    paddingRight: 12,
  },
  high: { minHeight: 64 },
  icon: { width: CARD_TEXT_START - 16 },
  lines: { flex: 1 },
  title: textStyles.row,
  subtitle: textStyles.note,
  value: { marginHorizontal: 4, fontSize: 15, lineHeight: 20, color: EGeneralColors.secondary },
});
