import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RequestState } from '@/server/loaders/requestState';
import texts from '@/texts/catalogue';
import { useHandler } from '../hooks';
import type { LoadStateProps } from '../Loadable';
import { type ListSection, StillList, useSelection } from '../LongList';
import { findInList, VeltoSearch } from '../VeltoSearch';
import { type Choice, type ChoiceId, ChoiceRow } from './ChoiceRow';

export interface ChoiceListProps extends Partial<LoadStateProps> {
  /** One of both. */
  items?: readonly Choice[] | null;
  sections?: readonly ListSection<Choice>[] | null;
  selected: readonly ChoiceId[];
  /** Receives what is chosen now, also what a search hides. */
  onChange: (selected: ChoiceId[]) => void;
  isMultiple?: boolean;
  /** What the search field says; without it there is no search. */
  searchFor?: string;
  /** Finds a whole section by its title, too. */
  isTitleSearched?: boolean;
  /** Opens with the caret in the search. */
  startsWithSearch?: boolean;
  /** Scrolls away with the rows. */
  header?: ReactNode;
  onRefresh?: () => void;
}

/**
 * Rows with check marks, and a search above them: what a `ChoicePage` consists of. By itself it stands in a tab
 * or a page with other parts, and the screen keeps the choice.
 *
 *     <ChoiceList
 *       items={roles}                         // [{ id: 1, text: 'Администратор', description: '…' }]
 *       selected={role ? [role] : []}
 *       onChange={([id]) => setRole(id)}
 *     />
 */
export function ChoiceList(props: ChoiceListProps) {
  const { items, sections, selected, onChange, isMultiple = false, searchFor, header, onRefresh } = props;
  const { state = RequestState.success, onRetry = doNothing, skeleton, failedText, empty } = props;
  const { isTitleSearched = false, startsWithSearch = false } = props;
  const searchBar = useRef<{ focus: () => void }>(null);
  const [search, setSearch] = useState('');
  const found = useMemo(() => {
    const all = sections ?? [{ data: items ?? [] }];
    if (!search) return all;
    const inside = { arrayName: 'data', keys: ['text', 'description'] };
    const matching = findInList(all, search, ['title'], inside, isTitleSearched);
    return matching.map((section) => ({
      ...section,
      count: section.count && section.data.length,
      // What is found in one place needs no heading that only told the places apart.
      title: matching.length === 1 && section.count === undefined ? undefined : section.title,
    }));
  }, [items, sections, search, isTitleSearched]);
  const selection = useSelection(selected);

  useEffect(() => {
    if (startsWithSearch) searchBar.current?.focus();
  }, [startsWithSearch]);

  const press = useHandler((id: ChoiceId) => {
    if (!isMultiple) return onChange([id]);
    onChange(selection.has(id) ? selected.filter((other) => other !== id) : [...selected, id]);
  });
  const rowProps = useMemo(() => ({ selection, isMultiple, onPress: press }), [selection, isMultiple, press]);

  return (
    <View style={styles.list}>
      {searchFor && <VeltoSearch ref={searchBar} placeholder={searchFor} getSearch={setSearch} />}
      <StillList
        header={header}
        sections={found}
        getKey={getId}
        Row={ChoiceRow}
        rowProps={rowProps}
        rowHeight={getHeight}
        onRefresh={onRefresh}
        {...{ state, onRetry, skeleton, failedText }}
        emptyText={search ? texts.global.noSearchResults(search) : props.emptyText}
        empty={search ? undefined : empty}
      />
    </View>
  );
}

const doNothing = () => undefined;
const getId = ({ id }: Choice) => id;
const getHeight = ({ description, note }: Choice) => (description || note ? 64 : 52);

const styles = StyleSheet.create({ list: { flex: 1 } });
