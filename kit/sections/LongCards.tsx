/*
 * Feeds a long list with numbered cards, of which at most one is open. The open number and the row
 * count live here and reach the rows through the list's props.
 */
import { useState } from 'react';
import { LongCards as Cards } from '@/components/LongCards';
import { Page } from '@/components/Page';
import { Pressable } from '@/components/touchables';
import { VeltoText } from '@/components/VeltoText';
import { RequestState } from '@/server/loaders';

export const isPage = true;

/**
 * Both the first size and the step: 30, 60, then 90, where hasMore turns false and the list ends.
 */
const PAGE = 30;

interface MonthProps {
  item: number;
  open?: number;
  onPress: (month: number) => void;
}

/**
 * The height depends on the open number, so a press changes two rows at once: the new card grows
 * to 180 and the former one shrinks to 48.
 */
const Month = ({ item, open, onPress }: MonthProps) => (
  <Pressable
    onPress={() => onPress(item)}
    style={{ justifyContent: 'center', height: item === open ? 180 : 48 }}
  >
    <VeltoText style={{ marginHorizontal: 16 }}>{`Месяц ${item}`}</VeltoText>
  </Pressable>
);

/** Cards that open, in pages of 30. */
export default function LongCards() {
  const [count, setCount] = useState(PAGE);
  // Undefined means that no card is open. Pressing card 7 stores 7, and pressing it again clears
  // it.
  const [open, setOpen] = useState<number>();
  return (
    <Page title="LongCards" hidesBackButton scrolls={false}>
      <Cards
        items={Array.from({ length: count }, (_, index) => index + 1)}
        getKey={String}
        Row={Month}
        rowProps={{ open, onPress: (month) => setOpen(month === open ? undefined : month) }}
        state={RequestState.success}
        onRetry={() => undefined}
        hasMore={count < 3 * PAGE}
        onMore={() => setCount(count + PAGE)}
      />
    </Page>
  );
}
