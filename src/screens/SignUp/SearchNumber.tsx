/*
 * Searches the region dictionary while the user types and opens the numbers of the region pressed.
 * Nothing is requested here: findRegions filters what the store already holds, again only when the
 * text or the dictionary changes. The list is drawn only when something is found, so a blank field
 * leaves the page empty.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { LongList, Page } from '@/components';
import { EViewColors } from '@/components/theme';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { RequestState } from '@/server/loaders';
import type { DidRegion } from '@/server/operations/models';
import { getRegionDidDictionary } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { findRegions } from './findRegions';
import { RegionRow } from './RegionRow';
import { SearchField } from './SearchField';

const { title, inputPlaceholder } = texts.registrationStrings.searchNumber;

/**
 * Joins both parts, so two regions with the same prefix or the same name still get different keys.
 */
const getKey = ({ region_name, did_prefix }: DidRegion) => `${did_prefix} ${region_name}`;
/**
 * LongList takes a function for trying again, but its state is fixed at success below, so there is
 * nothing to repeat.
 */
const doNothing = () => undefined;

/** Finds the region in which a number is wanted. */
export function SearchNumber({ navigation }: ScreenProps<'SearchNumber'>) {
  const regions = useSelector(getRegionDidDictionary);
  const [search, setSearch] = useState('');
  const found = useMemo(() => findRegions(regions, search), [regions, search]);

  return (
    <Page
      title={title}
      scrolls={false}
      top={
        <SearchField
          autoFocus
          title={inputPlaceholder}
          maxLength={60}
          value={search}
          onChangeText={setSearch}
          onClear={() => setSearch('')}
        />
      }
    >
      {found.length > 0 && (
        <View style={styles.list}>
          <LongList
            items={found}
            getKey={getKey}
            Row={RegionRow}
            rowHeight={52}
            rowProps={{ onPress: (region) => navigation.navigate(IScreensNames.NumbersList, { region }) }}
            state={RequestState.success}
            onRetry={doNothing}
          />
        </View>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, borderTopWidth: 1, borderTopColor: EViewColors.border },
});
