import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { VeltoSearchPanel } from '@/components';
import { useChange, useHandler } from '@/components/hooks';
import { useTyping } from '@/components/search';
import { EStackNames } from '@/navigation/NavigationService';
import { callRecordListAC, filtersAC, historyAC, voiceMailAC } from '@/store/actionCreatorIndex';
import type { FilterChip } from '@/store/history/filter';
import {
  getAccount,
  getCallRecordsFilterData,
  getHistoryFilterData,
  getProductId,
  getVoiceMailFilterData,
} from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { IHistoryScreensNames } from '@/texts/enumIndex';
import { toSoughtText, trimServiceSymbols, withSeven } from '@/texts/format';
import { FilterChips } from './FilterChips';
import { FilterManager } from './FilterManager';
import { type FilterHost, isRecordHost, useListFilter } from './useListFilter';

const { History, WATSHistory, CallRecordList, VoiceMailList } = IHistoryScreensNames;

const SHORTEST_SEARCH = 3;

const getNoChips = () => undefined;
const chipSelectors: Record<FilterHost, (state: RootState) => FilterChip[] | undefined> = {
  [History]: getHistoryFilterData,
  [WATSHistory]: getNoChips,
  [CallRecordList]: getCallRecordsFilterData,
  [VoiceMailList]: getVoiceMailFilterData,
};
const noChips: FilterChip[] = [];

/**
 * Many write an 8 before a code. Servers keep numbers with a 7 there, and would find none by a part that begins so;
 * whole numbers have their 7 already.
 */
const dropEight = (sought: string) => sought.replace(/^8[\s-]*(?=(?:[\s().+-]*\d){3,9}[\s().+-]*$)/, '');

const toRecordSearch = (typed: string) => dropEight(withSeven(typed));

/** The search above a list of calls or records, with the filter button and what the filter narrows. */
export function Filter({ screen }: { screen: FilterHost }) {
  const isOfRecords = isRecordHost(screen);
  const dispatch = useDispatch();
  const { filter, changeFilter } = useListFilter(screen);
  const chips = useSelector(chipSelectors[screen]) ?? noChips;
  const productId = useSelector(getProductId);
  const isFrozen = useSelector(getAccount)?.isInsufficientFunds;
  // The history gives way to the notice of a blocked account and comes back with the calls it had searched for.
  const [searchText, setSearchText] = useState(() => (screen === History && filter?.searchString) || '');

  const search = (searchString: string) => {
    if (searchString === (filter?.searchString ?? '')) return;
    // The dashboard's choice of employees holds for what it opened, not for a search.
    changeFilter(screen === WATSHistory ? { searchString, employees: [] } : { searchString });
  };
  const type = useTyping((text) => {
    if (text.length === 0 || text.length >= SHORTEST_SEARCH) search(text);
  });
  const change = (text: string) => {
    setSearchText(text);
    type(
      isOfRecords ? trimServiceSymbols(toRecordSearch(text)) : dropEight(toSoughtText(text.replace('+', ''))),
    );
    if (isOfRecords && text.length > SHORTEST_SEARCH) search(toRecordSearch(text));
  };

  // The dashboard may open the list anew, without the search.
  const applied = filter?.searchString ?? '';
  useChange(applied, () => {
    if (applied === '' && searchText !== '') change('');
  });

  const removeChip = useHandler((chip: FilterChip) => {
    if (!isOfRecords) {
      dispatch(historyAC.deleteFilterItemStart(chip));
      return;
    }
    dispatch(
      screen === CallRecordList ? callRecordListAC.clearCallRecordList() : voiceMailAC.clearVoiceMailList(),
    );
    dispatch(filtersAC.resetFilter(chip));
  });

  if (isFrozen && !isOfRecords) return null;
  return (
    <View style={styles.box}>
      <VeltoSearchPanel
        searchValue={searchText}
        placeholder={screen === CallRecordList ? texts.history.search : texts.history.searchByTel}
        keyboardType="number-pad"
        stackName={EStackNames.HistoryStack}
        handleSearchChange={change}
        handleSearchInputClear={() => change('')}
        button={
          productId &&
          screen !== WATSHistory && <FilterManager screen={screen} searchText={toRecordSearch(searchText)} />
        }
      />
      <FilterChips chips={chips} onRemove={removeChip} />
    </View>
  );
}

const styles = StyleSheet.create({ box: { paddingBottom: 4 } });
