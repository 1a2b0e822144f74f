import { type ComponentType, useMemo } from 'react';
import { type ListSection, ListSkeleton, LongList, type LongListProps } from '@/components';
import { EViewColors } from '@/components/theme';
import texts from '@/texts/catalogue';

/** One day of calls, recordings or voice messages. */
interface Day<T> {
  formattedPeriod: string;
  total_calls_count?: number | null;
  /** Seconds; the lists of records call it `total_duration`. */
  total_calls_duration?: number | null;
  total_duration?: number | null;
  data: readonly T[];
}

const { minutes, seconds } = texts.global;

const toDetail = (duration?: number | null) => {
  const total = Number(duration) || 0;
  return `${Math.floor(total / 60)} ${minutes} ${Math.floor(total % 60)} ${seconds}`;
};

const skeleton = <ListSkeleton hasTitle />;

const toSection = <T,>(day: Day<T>): ListSection<T> => ({
  title: day.formattedPeriod,
  count: day.total_calls_count ?? undefined,
  detail: toDetail(day.total_calls_duration ?? day.total_duration),
  data: day.data,
});

type Props<R extends { item: unknown }> = Omit<LongListProps<R>, 'items' | 'sections'> & {
  sections?: readonly Day<R['item']>[] | null;
};

// What rows need besides their item is checked where the list is used.
const List = LongList as unknown as ComponentType<object>;

/** A `LongList` by day: each with its count and how long people talked. */
export function HistorySectionList<R extends { item: unknown }>({ sections, ...props }: Props<R>) {
  const days = useMemo(() => sections?.map(toSection), [sections]);
  return (
    <List lineEnd={16} lineColor={EViewColors.separator} skeleton={skeleton} {...props} sections={days} />
  );
}
