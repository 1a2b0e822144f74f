import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { LongCards, type LongCardsHandle } from '@/components';
import { useHandler } from '@/components/hooks';
import { ILoaderName } from '@/server/loaders';
import { costsAC } from '@/store/actionCreatorIndex';
import type { CostSection } from '@/store/costs/selectors';
import { getCostSections, getCostsOffset, getOpenedCost } from '@/store/selectorIndex';
import { Cost } from './Cost';
import { SkeletonCover } from './SkeletonCover';
import { useBalanceMove } from './useBalanceMove';
import { useMonthPages } from './useMonthPages';

/** What stays of a month that closes, with the gap below it. */
const CLOSED_HEIGHT = 64;

/** What the account costs, month by month, the current one first. One month at a time is open. */
export function Costs() {
  const dispatch = useDispatch();
  const sections = useSelector(getCostSections);
  const openedCost = useSelector(getOpenedCost);
  const list = useRef<LongCardsHandle>(null);
  const openHeight = useRef(0);
  /** How far the months below a closed one have moved up. */
  const [moved, setMoved] = useState(0);
  const hasOpenedFirst = useRef(false);

  const { state, isLoadingAnew, refresh, renew, retry, hasMore, loadMore } = useMonthPages({
    loaderName: ILoaderName.Costs,
    toAction: costsAC.loadCostsByMonthStart,
    count: sections?.length ?? 0,
    lastPage: useSelector(getCostsOffset),
  });

  // Something was bought: this page stays open behind the other tabs.
  useBalanceMove((difference) => {
    if (difference < 0) renew();
  });

  const toggleOpenedCost = useHandler(({ period }: Pick<CostSection, 'period'>) => {
    const places = sections?.map((section) => section.period) ?? [];
    const isBelow = places.indexOf(period) >= places.indexOf(openedCost ?? '');
    const isOther = openedCost !== undefined && openedCost !== period;
    if (isOther && isBelow) setMoved(openHeight.current - CLOSED_HEIGHT);
    dispatch(costsAC.setCostOpened(openedCost === period ? undefined : period));
  });

  // The month that was pressed stays under the finger.
  useLayoutEffect(() => {
    if (!moved) return;
    list.current?.scrollBy(-moved);
    setMoved(0);
  }, [moved]);

  const first = sections?.[0];
  useEffect(() => {
    if (!first || hasOpenedFirst.current) return;
    hasOpenedFirst.current = true;
    if (openedCost === undefined) toggleOpenedCost(first);
  }, [first, openedCost, toggleOpenedCost]);

  return (
    <>
      <LongCards
        ref={list}
        items={sections}
        getKey={({ period }) => period}
        Row={Cost}
        rowProps={{
          openedCost,
          toggleClick: toggleOpenedCost,
          onLayoutItem: (height: number) => {
            openHeight.current = height;
          },
        }}
        state={state}
        onRetry={retry}
        onRefresh={refresh}
        hasMore={hasMore}
        onMore={loadMore}
      />
      {isLoadingAnew && <SkeletonCover rowCount={2} />}
    </>
  );
}
