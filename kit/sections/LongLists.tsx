/*
 * Drives a sectioned list through loading, failure, retry, refresh, paging and a very large size,
 * with made-up calls and a timer in place of a server. Each load builds the calls from zero up to
 * the wanted count, cuts them into days and replaces the sections as a whole. The list's callbacks
 * and the two header buttons all go through the same load function. A pressed row shows its number
 * in the subtitle, in place of the call count.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CallIcon } from '@/components/CallIcon';
import { type ListSection, ListSkeleton, LongList } from '@/components/LongList';
import { Page } from '@/components/Page';
import { EGeneralColors, ETextColors } from '@/components/theme';
import { Pressable } from '@/components/touchables';
import { VeltoSearchPanel } from '@/components/VeltoSearch';
import { VeltoText } from '@/components/VeltoText';
import { RequestState } from '@/server/loaders';
import { TCallIconType } from '@/texts/enums/callTypes';

export const isPage = true;

interface Call {
  id: number;
  number: string;
  note?: string;
}

const PAGE = 100;
const ALL = 50_000;

/**
 * Pure: the same range gives the same calls, so ids stay stable as list keys when a longer list
 * replaces a shorter one.
 */
const makeCalls = (first: number, count: number): Call[] =>
  Array.from({ length: count }, (_, index) => {
    // Id 42 gives a number ending in 0000042. Ids 0, 5, 10 and so on get no note, which makes
    // their rows 52 high instead of 64.
    const id = first + index;
    return {
      id,
      number: `+7 (900) ${String(id).padStart(7, '0')}`,
      note: id % 5 ? 'Входящий' : undefined,
    };
  });

/**
 * Cuts the calls into days of 40, the last taking the rest: 100 calls give 40, 40 and 20, and
 * 50,000 give 1250 days. No calls give no days.
 */
const toDays = (calls: readonly Call[]) => {
  const days: ListSection<Call>[] = [];
  for (let start = 0; start < calls.length; start += 40) {
    const data = calls.slice(start, start + 40);
    // The title is read before the push, so the first day is number 1.
    days.push({ title: `День ${days.length + 1}`, count: data.length, detail: '24 мин 38 сек', data });
  }
  return days;
};

interface CallRowProps {
  item: Call;
  onPress: (call: Call) => void;
}

const CallRow = ({ item, onPress }: CallRowProps) => (
  <Pressable activeOpacity={0.6} onPress={() => onPress(item)} style={styles.row}>
    <CallIcon type={TCallIconType.green_down} style={styles.icon} />
    <View style={styles.texts}>
      <VeltoText numberOfLines={1} style={styles.number}>
        {item.number}
      </VeltoText>
      {item.note && <VeltoText style={styles.note}>{item.note}</VeltoText>}
    </View>
  </Pressable>
);

/** Pages of 100 calls, every third of which fails at first; or 50,000 calls at once. */
export default function LongLists() {
  const [state, setState] = useState(RequestState.initial);
  const [sections, setSections] = useState<ListSection<Call>[]>([]);
  const [count, setCount] = useState(0);
  const [pressed, setPressed] = useState<Call>();

  // Takes the total wanted, not the size of a page. Only onMore can ask for a failure: at 200
  // calls, 200 / 100 % 3 is 2, so the step to 300 fails. Retry asks for the same 300 without the
  // flag and succeeds.
  const load = (newCount: number, fails = false) => {
    setState(RequestState.in_progress);
    setTimeout(() => {
      setState(fails ? RequestState.error : RequestState.success);
      // A failure leaves the sections and the count alone, so the old rows stay and retry can work
      // out the same page from the count.
      if (fails) return;
      setSections(toDays(makeCalls(0, newCount)));
      setCount(newCount);
    }, 300);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the first page, once
  useEffect(() => load(PAGE), []);

  return (
    <Page
      hidesBackButton
      title="LongLists"
      subTitle={pressed?.number ?? `Звонков: ${count}`}
      leftNavBarItem={{ title: 'Пусто', onPress: () => load(0) }}
      rightNavBarItem={{ title: 'Все', onPress: () => load(ALL) }}
      scrolls={false}
    >
      <LongList
        header={
          <VeltoSearchPanel
            placeholder="Номер телефона"
            handleSearchChange={() => undefined}
            handleSearchInputClear={() => undefined}
          />
        }
        sections={sections}
        getKey={({ id }) => id}
        Row={CallRow}
        rowProps={{ onPress: setPressed }}
        rowHeight={({ note }) => (note ? 64 : 52)}
        lineStart={56}
        state={state}
        skeleton={<ListSkeleton hasTitle />}
        onRetry={() => load(count + PAGE)}
        onRefresh={() => load(PAGE)}
        hasMore={count > 0 && count < ALL}
        onMore={() => load(count + PAGE, (count / PAGE) % 3 === 2)}
      />
    </Page>
  );
}

/**
 * The line start of 56 given to the list is the left padding 16, the icon 24 and the gap 16.
 * Change them together, or the line no longer begins under the text. The two line heights, 20 and
 * 18, have to fit in a row of 64.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 16 },
  icon: { width: 24, height: 24 },
  texts: { flex: 1 },
  number: { fontSize: 15, lineHeight: 20, color: ETextColors.dark },
  note: { fontSize: 13, lineHeight: 18, color: EGeneralColors.secondary },
});
