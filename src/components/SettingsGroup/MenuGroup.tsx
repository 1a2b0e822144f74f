import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChevronIcon } from '../icons';
import { Spinner } from '../MainLoader';
import { EGeneralColors, textStyles } from '../theme';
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
          {Icon && (
            <View style={styles.icon}>
              <Icon />
            </View>
          )}
          <View style={styles.texts}>
            <VeltoText style={styles.text}>{text}</VeltoText>
            {isLoadingSubtitle ? (
              <Spinner size="small" color={EGeneralColors.secondary} style={styles.subtitle} />
            ) : (
              subtitle !== '' && <VeltoText style={[styles.text, styles.subtitle]}>{subtitle}</VeltoText>
            )}
          </View>
          <ChevronIcon />
        </Pressable>
      ))}
  </SettingsGroup>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    paddingLeft: 16,
    paddingRight: 12,
  },
  // As wide as a tile, so that the texts beside smaller icons stand in the same column.
  icon: { flexShrink: 0, alignItems: 'center', width: 32, marginRight: 12 },
  // Beside a long text, or an enlarged one, the subtitle finds its place below.
  texts: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 12,
    marginVertical: 12,
    marginRight: 4,
  },
  text: { ...textStyles.row, flexShrink: 1 },
  subtitle: { marginLeft: 'auto', textAlign: 'right', color: EGeneralColors.secondary },
});
