import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import { ChevronIcon } from '../icons';
import { EGeneralColors, ETextColors } from '../theme';
import { Pressable } from '../touchables';
import { VeltoText } from '../VeltoText';
import { SettingsGroup } from './SettingsGroup';

export interface MenuRow {
  text: string;
  Icon: ComponentType;
  /** Shown at the right, before the chevron. */
  subtitle?: string;
  isHidden?: boolean;
  onPress: () => void;
}

export interface MenuGroupProps {
  title: string;
  rows: MenuRow[];
}

const TEXT_START = 60;

/** Rows that each lead to a screen. */
export const MenuGroup = ({ title, rows }: MenuGroupProps) => (
  <SettingsGroup title={title} textStart={TEXT_START}>
    {rows
      .filter(({ isHidden }) => !isHidden)
      .map(({ text, Icon, subtitle, onPress }) => (
        <Pressable key={text} onPress={onPress} style={styles.row}>
          <Icon />
          <VeltoText style={styles.text}>{text}</VeltoText>
          {subtitle && <VeltoText style={styles.subtitle}>{subtitle}</VeltoText>}
          <ChevronIcon />
        </Pressable>
      ))}
  </SettingsGroup>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 52, paddingLeft: 16, paddingRight: 12 },
  text: {
    flex: 1,
    marginHorizontal: 12,
    marginVertical: 12,
    fontSize: 15,
    lineHeight: 20,
    color: ETextColors.dark,
  },
  subtitle: { marginRight: 4, fontSize: 15, lineHeight: 20, color: EGeneralColors.secondary },
});
