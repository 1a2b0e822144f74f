/*
 * Shows the current order on a chip, which opens a sheet with a button for each order and one to
 * cancel. The order itself belongs to the caller; the only state here is whether the sheet is
 * open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { VeltoActionSheet } from '@/components';
import { ETextColors } from '@/components/theme';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { FilterChip } from '../filter/FilterChip';

const { sortBy: labels, sortTitle } =
  texts.dashboard.businessAnalytics.businessAnalyticsMain.qualityCallsReport;

/**
 * The keys of the label texts are the orders, so a new text adds a button to the sheet.
 * `sortMembers` tells only 'name' and 'minCall' apart and sorts by rising count for any other key.
 */
export type MemberSort = keyof typeof labels;
const SORTS = Object.keys(labels) as MemberSort[];

interface SortModalProps {
  sortBy: MemberSort;
  onChange: (sortBy: MemberSort) => void;
}

/** The order of the employees, and a sheet with the others. */
export function SortModal({ sortBy, onChange }: SortModalProps) {
  const [pickerVisible, setPickerVisible] = useState(false);
  const close = () => setPickerVisible(false);
  return (
    <View style={styles.row}>
      <FilterChip text={labels[sortBy]} inverted={false} onPress={() => setPickerVisible(true)} />
      <VeltoActionSheet
        visible={pickerVisible}
        onRequestClose={close}
        btnsTitle={Device.isIOS ? sortTitle : undefined}
        btns={[
          ...SORTS.map((sort) => ({
            title: labels[sort],
            // The current order is in the list too, so `onChange` may be called with the value
            // that is already set.
            onPress: () => {
              onChange(sort);
              close();
            },
          })),
          { title: texts.global.cancel, color: ETextColors.link, onPress: close },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
