import {
  type ComponentType,
  memo,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { FlatList, type ListRenderItemInfo, StyleSheet, useWindowDimensions, View } from 'react-native';
import { isMotionReduced, listFoot } from '@/platform/drawing/motion';
import { isRequestStateError, isRequestStateLoading } from '@/server/loaders/requestState';
import { useHandler } from '../hooks';
import { LoadState, type LoadStateProps } from '../Loadable';
import { Spinner } from '../MainLoader';
import { EndRoom, useRefreshControl } from '../Page';
import { Retry } from '../Retry';
import { EGeneralColors, EViewColors } from '../theme';
import { type Entry, type ListSection, useEntries } from './entries';
import { ListRow } from './ListRow';
import { SectionIndex, type SectionIndexHandle } from './SectionIndex';
import { SectionTitle } from './SectionTitle';
import { useNextPage } from './useNextPage';
import { useStableProps } from './useStableProps';

const START_DELAY = 500;

/** Moves to a row soon after the list has opened. */
function useStart(startAt = 0, goTo: (row: number) => void) {
  const [firstRow] = useState(startAt);
  const start = useHandler(() => goTo(firstRow));
  useEffect(() => {
    if (!firstRow) return;
    const timer = setTimeout(start, START_DELAY);
    return () => clearTimeout(timer);
  }, [firstRow, start]);
}

export interface AnyRow {
  item: unknown;
}

export type RowProps<R> = keyof Omit<R, 'item'> extends never
  ? { rowProps?: undefined }
  : {
      /** All that a row takes besides its `item`. Handlers may be written in place: they redraw nothing. */
      rowProps: Omit<R, 'item'>;
    };

export type LongListProps<R extends AnyRow> = RowProps<R> &
  LoadStateProps & {
    /** One of both; nothing as long as nothing is loaded. */
    items?: readonly R['item'][] | null;
    sections?: readonly ListSection<R['item']>[] | null;
    getKey: (item: R['item']) => string | number;
    /** A component of its own module: it receives `item` and the `rowProps`, and fills the row's height. */
    Row: ComponentType<R>;
    /** At the system's usual text size; larger texts get higher rows. 52 for one line, 64 for two. */
    rowHeight?: number | ((item: R['item']) => number);
    /** Where the line between two rows begins, from the left, and ends, from the right; null for none. */
    lineStart?: number | null;
    lineEnd?: number;
    lineColor?: string;
    /** The rows make up a card instead of reaching from edge to edge. For a list without sections and pages. */
    isCard?: boolean;
    /** Scrolls away with the rows. What has to stay belongs into the page's `top`. */
    header?: ReactNode;
    /** The row that the list moves to soon after it has opened. */
    startAt?: number;
    /** Shows the sections' titles at the right edge, to jump to. Only without a `header`. */
    hasIndex?: boolean;
    onRefresh?: () => void;
    /** Asked for the next page near the end, once, and never while another request runs or has failed. */
    onMore?: () => void;
    hasMore?: boolean;
    /** The loader's state of the next pages, where they have one of their own. */
    moreState?: LoadStateProps['state'];
  };

/**
 * A list of any length, paged or whole. Only the rows near the screen are drawn, and a new page redraws none.
 * It fills a `Page` with `scrolls={false}`.
 *
 *     const CallRow = ({ item, onPress }: { item: Call; onPress: (call: Call) => void }) => …
 *
 *     <LongList
 *       sections={days}                       // [{ title: 'Сегодня', count: 6, detail: '24 мин', data: calls }]
 *       getKey={(call) => call.context_id}
 *       Row={CallRow}
 *       rowProps={{ onPress: openCall }}
 *       state={requestState}
 *       onRetry={repeatLastRequest}           // the first page's or the next one's: the same offset again
 *       onRefresh={loadFirstPage}
 *       hasMore={!isAllLoaded}
 *       onMore={loadNextPage}
 *       emptyText={texts.global.noSearchResults(search)}
 *     />
 */
export function LongList<R extends AnyRow>(props: LongListProps<R>) {
  const {
    Row,
    header,
    onRefresh,
    hasMore = false,
    lineStart = 16,
    lineEnd = 0,
    lineColor,
    isCard = false,
    hasIndex = false,
  } = props;
  const { state, onRetry, skeleton, failedText, emptyText, empty, moreState = state } = props;
  const { fontScale } = useWindowDimensions();
  const endRoom = useContext(EndRoom);
  const entries = useEntries(props, fontScale);
  const rowProps = useStableProps<object>(props.rowProps);
  const hasRows = entries.length > 0;
  const list = useRef<FlatList>(null);
  const index = useRef<SectionIndexHandle>(null);
  const nextPage = useNextPage({
    rows: entries,
    isAllowed:
      hasRows &&
      hasMore &&
      !isRequestStateLoading(state, moreState) &&
      !isRequestStateError(state, moreState),
    onMore: props.onMore,
  });

  // What comes after nothing is another list. Browsers would hold on to the end, which both have,
  // and remember the place of a hidden one until it is shown again. The first stands at its top: there a move would
  // only end a press that comes as soon as the rows.
  const hadRows = useRef(false);
  useLayoutEffect(() => {
    if (hadRows.current) list.current?.scrollToOffset({ offset: 0, animated: false });
    hadRows.current ||= hasRows;
  }, [hasRows]);

  useStart(props.startAt, (row) =>
    list.current?.scrollToOffset({ offset: entries[row]?.offset ?? 0, animated: !isMotionReduced() }),
  );

  const drawEntry = useCallback(
    ({ item: entry, index }: ListRenderItemInfo<Entry<R['item']>>) =>
      entry.section ? (
        <SectionTitle {...entry.section} height={entry.height} />
      ) : (
        <ListRow
          Row={Row as ComponentType<AnyRow>}
          item={entry.item}
          rowProps={rowProps}
          height={entry.height}
          lineStart={entry.isLast ? null : lineStart}
          lineEnd={lineEnd}
          lineColor={lineColor}
          isCard={isCard}
          isFirst={index === 0}
          isLast={entry.isLast}
        />
      ),
    [Row, rowProps, lineStart, lineEnd, lineColor, isCard],
  );

  const flatList = (
    <FlatList
      ref={list}
      role="list"
      data={entries}
      renderItem={drawEntry}
      keyExtractor={getEntryKey}
      getItemLayout={getEntryLayout}
      refreshControl={useRefreshControl(onRefresh, isRequestStateLoading(state))}
      onEndReached={nextPage.onEndReached}
      onEndReachedThreshold={1}
      // Settled by measuring 50,000 rows.
      windowSize={11}
      initialNumToRender={12}
      maxToRenderPerBatch={20}
      updateCellsBatchingPeriod={16}
      scrollEventThrottle={16}
      onScroll={(event) => {
        index.current?.follow(event.nativeEvent.contentOffset.y);
        nextPage.onScroll(event);
      }}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      // The header is drawn once for all states: a search in it keeps the keyboard.
      ListHeaderComponent={
        header ? (
          <View role="listitem" style={styles.header}>
            {header}
          </View>
        ) : undefined
      }
      ListEmptyComponent={
        <View role="listitem" style={styles.empty}>
          <LoadState {...{ state, onRetry, skeleton, failedText, emptyText, empty }} />
        </View>
      }
      ListFooterComponent={
        hasRows && hasMore ? (
          <View role="listitem" style={styles.footer}>
            {isRequestStateError(state, moreState) ? (
              <Retry onPress={onRetry} />
            ) : (
              isRequestStateLoading(state, moreState) && <Spinner color={EGeneralColors.secondary} />
            )}
          </View>
        ) : endRoom ? (
          <View />
        ) : undefined
      }
      ListFooterComponentStyle={[listFoot, styles.end, { paddingBottom: endRoom }]}
      style={styles.list}
      contentContainerStyle={hasRows ? (isCard ? styles.card : styles.rows) : styles.noRows}
    />
  );
  if (!hasIndex) return flatList;
  return (
    <View style={styles.list}>
      {flatList}
      <SectionIndex
        ref={index}
        entries={entries}
        onPress={(offset) => list.current?.scrollToOffset({ offset, animated: false })}
      />
    </View>
  );
}

/** For lists to choose from: drawn anew only when its props change, `header` included. See `useSelection`. */
export const StillList = memo(LongList) as unknown as typeof LongList;

const getEntryKey = ({ key }: Entry<unknown>) => key;
const getEntryLayout = (entries: ArrayLike<Entry<unknown>> | null | undefined, index: number) => {
  const { height = 0, offset = 0 } = entries?.[index] ?? {};
  return { length: height, offset, index };
};

const styles = StyleSheet.create({
  list: { flex: 1 },
  // Rows that a fling is ahead of look as if they were still to come.
  rows: { backgroundColor: EGeneralColors.white },
  card: { paddingBottom: 24 },
  noRows: { flexGrow: 1 },
  header: { backgroundColor: EViewColors.background },
  empty: { flexGrow: 1 },
  end: { backgroundColor: EViewColors.background },
  footer: { justifyContent: 'center', height: 100, backgroundColor: EViewColors.background },
});
