import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import { ChevronIcon } from '../icons';
import { Spinner } from '../MainLoader';
import { EGeneralColors, ETextColors } from '../theme';
import { Pressable } from '../touchables';
import { VeltoText } from '../VeltoText';
import { SettingsGroup } from './SettingsGroup';

export interface MenuRow {
  text: string;
  Icon?: ComponentType;
  /** Shown at the right, before the chevron. */
  subtitle?: string | number;
  /** A spinner stands where the subtitle will. */
  isLoadingSubtitle?: boolean;
  isHidden?: boolean;
  onPress: () => void;
}

export interface MenuGroupProps {
  title?: string;
  rows: MenuRow[];
}

const TEXT_START = 60;

/** Rows that each lead to a screen: all with an icon, or none. */
export const MenuGroup = ({ title, rows }: MenuGroupProps) => (
  <SettingsGroup title={title} textStart={rows[0]?.Icon && TEXT_START}>
    {rows
      .filter(({ isHidden }) => !isHidden)
      .map(({ text, Icon, subtitle = '', isLoadingSubtitle, onPress }) => (
        <Pressable key={text} onPress={onPress} style={styles.row}>
          {Icon && <Icon />}
          <VeltoText style={styles.text}>{text}</VeltoText>
          {isLoadingSubtitle ? (
            <Spinner size="small" color={EGeneralColors.secondary} style={styles.spinner} />
          ) : (
            subtitle !== '' && <VeltoText style={styles.subtitle}>{subtitle}</VeltoText>
          )}
          <ChevronIcon />
        </Pressable>
      ))}
  </SettingsGroup>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingLeft: 16,
    paddingRight: 12,
  },
  text: {
    flexGrow: 1,
    flexShrink: 1,
    marginVertical: 12,
    fontSize: 15,
    lineHeight: 20,
    color: ETextColors.dark,
  },
  subtitle: {
    flexShrink: 1,
    marginVertical: 12,
    marginRight: -8,
    fontSize: 15,
    lineHeight: 20,
    textAlign: 'right',
    color: EGeneralColors.secondary,
  },
  spinner: { marginRight: -8 },
});
