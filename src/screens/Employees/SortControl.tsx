/*
 * Shows the applied order of the employees and lets the user choose another in a bottom sheet.
 * Choices in the sheet change only `pending`; the parent learns of them when the button calls
 * onApply, and the new order comes back as `applied`. The sheet is opened and closed through its
 * ref, not through state.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  EAlert,
  EDotType,
  Pressable,
  VeltoBottomSheet,
  type VeltoBottomSheetHandle,
  VeltoButton,
  VeltoRadioButton,
} from '@/components';
import { useHandler } from '@/components/hooks';
import { SortIcon } from '@/components/icons';
import { ETextCategory, ETextColor, ETextColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import type { EmployeeSort } from '@/store/employees/state';
import texts from '@/texts/catalogue';

/**
 * These tables give both the options and their texts: a key added to sortBy or sortDirection
 * becomes another option in the sheet.
 */
const { sortBy, sortDirection, sortTitle, sortDirectionTitle } = texts.employees;

/**
 * Object.keys is typed as string[], so the cast brings the key type back. It holds only for tables
 * without further keys; their order is the order of the options.
 */
const keysOf = <K extends string>(table: Record<K, string>) => Object.keys(table) as K[];

interface SortControlProps {
  applied: EmployeeSort;
  onApply: (sort: EmployeeSort) => void;
}

/** Shows the order of the employees and changes it in a sheet. */
export function SortControl({ applied, onApply }: SortControlProps) {
  const sheet = useRef<VeltoBottomSheetHandle>(null);
  // Takes `applied` as its start on the first render only. From then on it changes through the
  // options.
  const [pending, setPending] = useState(applied);
  // Both parts are compared by value, since each choice makes a new object. Going back to the
  // applied field and direction therefore counts as no change, and the button offers to close
  // again.
  const hasChanged = pending.field !== applied.field || pending.direction !== applied.direction;

  const open = () => {
    AnalyticsService.reportEvent(TEvent.Employee_sort);
    sheet.current?.setVisible(true);
  };
  const close = useHandler(() => sheet.current?.setVisible(false));
  // Serves the button under both of its titles: onApply is called even when nothing has changed,
  // then with an order equal to the applied one.
  const apply = () => {
    close();
    onApply(pending);
  };

  // Used for fields and directions alike. The choice holds one of the two and is laid over
  // `pending`, so picking a field keeps the direction and the other way round. The text is also
  // the key, so texts within one group must differ.
  const renderOption = (text: string, isSelected: boolean, choice: Partial<EmployeeSort>) => (
    <VeltoRadioButton
      key={text}
      text={text}
      isSelected={isSelected}
      dotType={EDotType.greenCheckRight}
      onPress={() => setPending({ ...pending, ...choice })}
      isLast
      style={styles.option}
      textStyle={styles.optionText}
    />
  );

  return (
    <>
      <Pressable onPress={open} style={styles.control}>
        <View>
          <VeltoText style={styles.field}>{sortBy[applied.field]}</VeltoText>
          <VeltoText color={ETextColor.secondary} style={styles.direction}>
            {sortDirection[applied.direction]}
          </VeltoText>
        </View>
        <SortIcon />
      </Pressable>
      <VeltoBottomSheet
        ref={sheet}
        bottomSheetId={EAlert.employeeSort}
        title={sortTitle}
        onSubmit={null}
        onClose={close}
      >
        <View accessibilityRole="radiogroup" aria-label={sortTitle}>
          {keysOf(sortBy).map((field) => renderOption(sortBy[field], field === pending.field, { field }))}
        </View>
        <VeltoText category={ETextCategory.overline} color={ETextColor.secondary} style={styles.caption}>
          {sortDirectionTitle}
        </VeltoText>
        <View accessibilityRole="radiogroup" aria-label={sortDirectionTitle}>
          {keysOf(sortDirection).map((direction) =>
            renderOption(sortDirection[direction], direction === pending.direction, { direction }),
          )}
        </View>
        <View style={styles.button}>
          <VeltoButton title={hasChanged ? texts.global.apply : texts.global.close} onPress={apply} />
        </View>
      </VeltoBottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  control: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    alignSelf: 'flex-end',
    minHeight: 44,
    marginHorizontal: 16,
  },
  field: { fontSize: 13, lineHeight: 18, textAlign: 'right', color: ETextColors.dark },
  direction: { fontSize: 13, lineHeight: 18, textAlign: 'right' },
  option: { minHeight: 52, paddingLeft: 16 },
  optionText: { marginVertical: 0, fontSize: 15, lineHeight: 20 },
  caption: { marginTop: 16, marginHorizontal: 16, textTransform: 'uppercase' },
  button: { padding: 16 },
});
