/*
 * Tries the search inputs alone and then a search over a list of 5000 rows. The first two inputs
 * share one text and filter nothing. The last search takes the full list and reports both its text
 * and the groups left, which decide between the radio list and the empty message.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { EGeneralColors } from '@/components/theme';
import { EDotType, type RadioListGroup, VeltoRadioList } from '@/components/VeltoRadio';
import { SearchInput, VeltoSearch, VeltoSearchPanel } from '@/components/VeltoSearch';
import { Example } from '../Example';

const SIZE = 5000;
const names = ['Анна Соколова', 'Вера Крылова', 'Дмитрий Орлов', 'Елена Фомина', 'Игорь Белов'];
/**
 * Built once, outside the component, so typing neither rebuilds 5000 rows nor gives the search a
 * new source list. The id at the end keeps texts distinct while the five names repeat: id 7 takes
 * 7 % 5 = 2 and reads «Дмитрий Орлов 7».
 */
const people: RadioListGroup[] = [
  {
    title: '',
    list: Array.from({ length: SIZE }, (_, id) => ({ id, text: `${names[id % names.length]} ${id}` })),
  },
];

export default function Search() {
  const [value, setValue] = useState('');
  // Kept only for the empty message, which is given the text that found nothing.
  const [search, setSearch] = useState('');
  // Starts as the full list, so rows show before any search. Its length counts groups, not rows:
  // the message appears only when no group is left.
  const [found, setFound] = useState<readonly RadioListGroup[]>(people);
  return (
    <>
      <Example title="VeltoSearchPanel">
        <VeltoSearchPanel
          searchValue={value}
          placeholder="Поиск"
          handleSearchChange={setValue}
          handleSearchInputClear={() => setValue('')}
        />
      </Example>
      <Example title="SearchInput">
        <SearchInput value={value} placeholder="Поиск" onChangeText={setValue} onReset={() => setValue('')} />
      </Example>
      <Example title={`VeltoSearch над списком из ${SIZE} строк`}>
        <VeltoSearch
          notFilteredList={people}
          fields={['title']}
          insideFields={{ arrayName: 'list', keys: ['text'] }}
          getSearch={setSearch}
          getFilteredList={setFound}
        />
        {found.length > 0 ? (
          <VeltoRadioList
            groupList={found}
            useMultiCheck
            dotType={EDotType.greenCheckRight}
            wrapperStyle={{ paddingLeft: 16, backgroundColor: EGeneralColors.white }}
          />
        ) : (
          <View style={{ height: 120 }}>{VeltoSearch.renderEmptySearch(search)}</View>
        )}
      </Example>
    </>
  );
}
