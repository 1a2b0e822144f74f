/*
 * Loads the account's lines by region and hands the chosen one to onSubmit. The lines come from
 * the store, get an optional empty choice in front and are turned into sections for the page,
 * while a tap is resolved against the lines themselves. Loading needs a product id; as long as
 * there is none, the page shows the state of the account reading instead.
 */
import { useEffect, useMemo } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { ChoicePage } from '@/components';
import { useChange } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ILoaderName, isRequestStateSuccess, Loader } from '@/server/loaders';
import type { LineGroup } from '@/server/operations/models';
import { aniNumbersAC } from '@/store/actionCreatorIndex';
import { useAccountReading } from '@/store/hooks/useAccountReading';
import { useLoadDataByAction } from '@/store/hooks/useLoadDataByAction';
import { getAniNumbers, getProductId, noRecallNumber } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { useHandBack } from './useHandBack';

/**
 * Reduces each line to what a row shows. A line without a title shows its number, and an empty
 * description becomes undefined.
 */
const toSections = (groups: readonly LineGroup[]) =>
  groups.map(({ region_name, data }) => ({
    title: region_name ?? undefined,
    count: data.length,
    data: data.map(({ abonent_id, number_title, number, number_desc }) => ({
      id: abonent_id ?? '',
      text: number_title || number,
      description: number_desc || undefined,
    })),
  }));

/** Chooses the number that the called party sees. */
export function RecallNumber({ navigation, route: { params } }: ScreenProps<'RecallNumber'>) {
  const { selectedRecallNumber, isExistEmpty, screenName = texts.group.recallNumber, onSubmit } = params;
  const dispatch = useDispatch();
  // An empty id means that the account is not known yet. It also decides below whose state is
  // shown and what a retry repeats.
  const productId = useSelector(getProductId) ?? '';
  const lines = useSelector(getAniNumbers);
  const handBack = useHandBack(navigation);
  const { loadData, requestState } = useLoadDataByAction({
    dispatchFn: () => aniNumbersAC.loadAniNumbersStart(productId),
    loader: new Loader(ILoaderName.AniNumbers),
    loadOnStart: true,
    saveDataOnUnmount: true,
  });
  const account = useAccountReading();
  // The id can arrive after the first render, so the loading is tied to its change as well as to
  // the start.
  useChange(productId, loadData);
  // The effect does nothing on entry; its cleanup stops the loading when the page is left.
  useEffect(
    () => () => {
      dispatch(aniNumbersAC.stopLoadAniNumbers());
    },
    [dispatch],
  );

  // The empty choice is added as a group of its own, so choose finds it in the same way as a real
  // line.
  const groups = useMemo(() => (isExistEmpty ? [noRecallNumber, ...lines] : lines), [lines, isExistEmpty]);
  const sections = useMemo(() => toSections(groups), [groups]);
  // Searches the groups and not the sections, because the rows have lost most fields and the
  // caller gets the line as it was loaded. An id that is not found leaves the page open.
  const choose = (chosenId: unknown) => {
    const line = groups.flatMap(({ data }) => data).find(({ abonent_id }) => abonent_id === chosenId);
    if (line) handBack(() => onSubmit(line));
  };

  return (
    <ChoicePage
      title={screenName}
      searchFor={texts.dashboard.settings.ivr.searchPlaceholder}
      isTitleSearched
      startsWithSearch
      // The choice of no line alone would look as if there were no others.
      sections={isRequestStateSuccess(requestState) ? sections : null}
      selected={selectedRecallNumber?.abonent_id ? [selectedRecallNumber.abonent_id] : []}
      onApply={([id]) => choose(id)}
      state={productId ? requestState : account.state}
      onRetry={productId ? loadData : account.readAgain}
      onRefresh={loadData}
    />
  );
}
