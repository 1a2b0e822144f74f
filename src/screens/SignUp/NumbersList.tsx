/*
 * Lists the free numbers of one region, searches among them and goes on with the chosen one. The
 * region comes as a route param; the load puts its numbers into the store, and a selector reads
 * them from there. Search text and choice are local state. The filtered list serves both the rows
 * and the check whether the choice may still be used.
 */
import { useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { IButtonType, LongList, Page, VeltoButton } from '@/components';
import { EViewColors } from '@/components/theme';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { getDidNumbersFreeSearchLoader } from '@/server/loaders';
import type { DidNumber } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent, TEventProp, TEventPropValue } from '@/services/analytics/events';
import { selfPurchaseAC } from '@/store/actionCreatorIndex';
import { useLoadDataByAction } from '@/store/hooks/useLoadDataByAction';
import { getDidNumberFeeSearch, getRegistrationProductId } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { toSoughtText } from '@/texts/format';
import { NumberRow } from './NumberRow';
import { SearchField } from './SearchField';
import { toChoice } from './toChoice';

const { numbersList, selectNumber, general } = texts.registrationStrings;

/**
 * Stands outside the component, so the list gets the same function at each render.
 */
const getKey = ({ didNumber }: DidNumber) => didNumber;

/** All free numbers of a region, of every type. */
export function NumbersList({ navigation, route: { params } }: ScreenProps<'NumbersList'>) {
  const { region_name, did_prefix } = params.region;
  const productId = useSelector(getRegistrationProductId) ?? '';
  const numbers = useSelector(getDidNumberFeeSearch);
  // The prefix is cut out of a number before the search: with 495, 4951234567 is matched as
  // 1234567 only, so 951 is not found in it.
  const [search, setSearch] = useState('');
  // Kept while the search hides it, so the mark comes back when the search shows the number again.
  // Whether it may be used is decided by wanted, not by this.
  const [chosen, setChosen] = useState<DidNumber>();
  // The request and the watched state must name the same loader, or the screen would wait for a
  // state that its own request does not change.
  const { loadData, requestState, isSuccess } = useLoadDataByAction({
    dispatchFn: () =>
      selfPurchaseAC.getDidNumbersFree({
        productId,
        didPrefix: did_prefix,
        loader: getDidNumbersFreeSearchLoader,
      }),
    loader: getDidNumbersFreeSearchLoader,
    loadOnStart: true,
  });
  // Whoever types the prefix's digits means those after it.
  const found = useMemo(
    () => numbers.filter(({ didNumber }) => didNumber.replace(did_prefix, '').includes(toSoughtText(search))),
    [numbers, did_prefix, search],
  );
  // A number that the search has taken out of sight must not be bought.
  const wanted = found.find(({ didNumber }) => didNumber === chosen?.didNumber);

  // The reset icon drops the choice as well, whereas deleting the text by hand keeps it.
  const clear = () => {
    setSearch('');
    setChosen(undefined);
  };
  const choose = (number: DidNumber) => {
    AnalyticsService.reportEvent(TEvent.SP_Select_Number, { [TEventProp.type]: TEventPropValue.search });
    setChosen(number);
  };

  // Until the load has succeeded the list gets undefined, so numbers left in the store by an
  // earlier load are not offered. The empty text tells a search without a match from a region
  // without numbers. The height of 52 and the line start of 56 have to agree with NumberRow.
  return (
    <Page
      title={numbersList.title(region_name, did_prefix)}
      scrolls={false}
      top={
        <SearchField
          title={numbersList.inputPlaceholder}
          keyboardType="number-pad"
          maxLength={11}
          value={search}
          onChangeText={setSearch}
          onClear={clear}
        />
      }
      footer={
        <VeltoButton
          type={IButtonType.main}
          title={general.selectButtonTitle}
          disabled={!isSuccess || !wanted}
          onPress={() => wanted && navigation.navigate(IScreensNames.Congratulations, toChoice(wanted))}
        />
      }
      footerStyle={styles.footer}
    >
      <LongList
        items={isSuccess ? found : undefined}
        getKey={getKey}
        Row={NumberRow}
        rowHeight={52}
        rowProps={{ chosen: chosen?.didNumber, onPress: choose }}
        lineStart={56}
        state={requestState}
        onRetry={loadData}
        emptyText={search ? numbersList.notFound : selectNumber.noResult}
      />
    </Page>
  );
}

const styles = StyleSheet.create({ footer: { borderTopWidth: 1, borderTopColor: EViewColors.border } });
