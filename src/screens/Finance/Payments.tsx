import { useState } from 'react';
import { useSelector } from 'react-redux';
import { LongCards } from '@/components';
import { useHandler } from '@/components/hooks';
import { ILoaderName } from '@/server/loaders';
import { paymentsAC } from '@/store/actionCreatorIndex';
import { getPaymentSections, getPaymentsOffset } from '@/store/selectorIndex';
import { Payment } from './Payment';
import { SkeletonCover } from './SkeletonCover';
import { useBalanceMove } from './useBalanceMove';
import { useMonthPages } from './useMonthPages';

/** What was paid, month by month, the current one first. */
export function Payments() {
  const sections = useSelector(getPaymentSections);
  /** The months that are not as they were at first: then only the current one is open. */
  const [toggled, setToggled] = useState<readonly string[]>([]);

  const { state, isLoadingAnew, refresh, renew, retry, hasMore, loadMore } = useMonthPages({
    loaderName: ILoaderName.Payments,
    toAction: paymentsAC.loadPaymentsByMonthStart,
    count: sections?.length ?? 0,
    lastPage: useSelector(getPaymentsOffset),
  });

  const refreshAll = useHandler(() => {
    setToggled([]);
    refresh();
  });
  // Money has come in: this page stays open behind the other tabs and would deny a payment just made.
  useBalanceMove((difference) => {
    if (difference > 0) renew();
  });

  if (isLoadingAnew) return <SkeletonCover rowCount={3} />;
  return (
    <LongCards
      items={sections}
      getKey={({ date }) => date}
      Row={Payment}
      rowProps={{
        toggled,
        current: sections?.[0]?.date,
        onToggle: (date: string) =>
          setToggled((before) =>
            before.includes(date) ? before.filter((other) => other !== date) : [...before, date],
          ),
      }}
      state={state}
      onRetry={retry}
      onRefresh={refreshAll}
      hasMore={hasMore}
      onMore={loadMore}
    />
  );
}
