/*
 * Shows the product's employees as a searchable list of checkboxes and reports the new set of ids
 * when one is pressed. The chosen ids belong to the caller: a press goes through toggle and
 * onChange, and selectedUsers then comes back as a prop and feeds the selection that the rows
 * read. The employees come from the store, which is asked to refresh them on mount. The search
 * text is local and narrows what is listed, not what is chosen.
 */
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import {
  EAlert,
  findInList,
  Gradient,
  type Selection,
  StillList,
  TouchableOpacity,
  useIsSelected,
  useSelection,
  VeltoAlertManager,
  VeltoSearchPanel,
} from '@/components';
import { useHandler } from '@/components/hooks';
import { drawMarks, useTyping } from '@/components/search';
import { EGeneralColors, ETextColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { ILoaderName, RequestState } from '@/server/loaders';
import type { Member } from '@/server/operations/models';
import { Device } from '@/services/Device';
import { employeesAC } from '@/store/actionCreatorIndex';
import { historyLimits } from '@/store/history/limits';
import { getProductId, getProductMembers, selectRequestState } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { CheckMark } from './CheckMark';
import { toggle } from './choice';

interface EmployeeRowProps {
  item: Member;
  selection: Selection;
  onPress: (id: string) => void;
}

/**
 * A row looks up its own state by id in the shared selection, so rowProps can be the same object
 * for the whole list.
 */
const EmployeeRow = ({ item, selection, onPress }: EmployeeRowProps) => {
  const isChecked = useIsSelected(selection, item.id);
  return (
    <TouchableOpacity
      accessibilityRole="checkbox"
      accessibilityState={{ checked: isChecked }}
      aria-checked={isChecked}
      onPress={() => onPress(item.id)}
      style={styles.row}
    >
      <CheckMark checked={isChecked} />
      <VeltoText numberOfLines={1} style={styles.name}>
        {drawMarks(item.name)}
      </VeltoText>
    </TouchableOpacity>
  );
};

const { title, content } = texts.history.toManyEmployeesMessage;

const refuse = () =>
  Device.isIOS
    ? VeltoAlertManager.openIOSNativeAlert(title, content)
    : VeltoAlertManager.addAlert({ id: EAlert.toManyEmployeesMessage, title, content });

interface UserFilterProps {
  selectedUsers: readonly string[];
  onChange: (ids: string[]) => void;
}

/** Whose calls the list shows. */
export function UserFilter({ selectedUsers, onChange }: UserFilterProps) {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  const members = useSelector(getProductMembers);
  const requestState = useSelector(selectRequestState(ILoaderName.EmployeesList));
  const [search, setSearch] = useState('');
  const type = useTyping(setSearch);

  // Does nothing without a product id. It serves both the first request and the list's retry.
  const load = useHandler(() => {
    if (productId) dispatch(employeesAC.getEmployees({ productId }));
  });
  // Somebody may have been hired elsewhere. Until the answer comes the former list stays.
  useEffect(load, [load]);

  // A members list that is still undefined is searched as an empty one.
  const items = useMemo(() => findInList(members ?? [], search, ['name']), [members, search]);
  const selection = useSelection(selectedUsers);

  // The limit is checked on the result of the toggle, so exactly maxSelectedEmployees are allowed
  // and one more is refused. A refusal skips onChange, which leaves the caller's choice and the
  // tick marks as they were.
  const press = useHandler((id: string) => {
    const next = toggle(selectedUsers, id);
    if (next.length > historyLimits.maxSelectedEmployees) refuse();
    else onChange(next);
  });
  // Memoised so that its reference changes only with selection or press. A new object at each
  // render, for instance on every search, would look like a change to whatever compares by
  // reference.
  const rowProps = useMemo(() => ({ selection, onPress: press }), [selection, press]);

  return (
    <View style={styles.page}>
      <VeltoSearchPanel
        placeholder={texts.history.employeesPlaceholder}
        handleSearchChange={type}
        handleSearchInputClear={() => type('')}
      />
      <View style={styles.list}>
        <StillList
          header={gap}
          items={items}
          getKey={getId}
          Row={EmployeeRow}
          rowProps={rowProps}
          rowHeight={ROW_HEIGHT}
          lineStart={Device.isIOS ? 56 : null}
          state={members?.length > 0 ? RequestState.success : requestState}
          onRetry={load}
          emptyText={search ? texts.global.noSearchResults(search) : undefined}
        />
        {items.length > 5 && <Gradient reverse />}
      </View>
    </View>
  );
}

/**
 * This and the constants below stand after the component that uses them. That works because it
 * reads them when it renders, by which time the module has finished loading.
 */
const getId = ({ id }: Member) => id;
/**
 * A row fills 100% of the height the list gives it, so its contents, such as the name's line
 * height of 30, have to fit into this number.
 */
const ROW_HEIGHT = 44;

/**
 * On iOS the page asks for 70% of the window, 560 of 800 for example, and may shrink below that;
 * elsewhere it fills its parent.
 */
const styles = StyleSheet.create({
  page: Device.isIOS
    ? { flexShrink: 1, height: Device.windowHeight * 0.7, backgroundColor: EGeneralColors.white }
    : { flex: 1, backgroundColor: EGeneralColors.white },
  list: { flex: 1 },
  gap: { height: 10, backgroundColor: EGeneralColors.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: 20, height: '100%', paddingHorizontal: 16 },
  name: { flexShrink: 1, fontSize: 15, lineHeight: 30, color: ETextColors.dark },
});

/**
 * Has to come after styles, because styles.gap is read while the module loads and an earlier place
 * would throw.
 */
const gap = <View style={styles.gap} />;
