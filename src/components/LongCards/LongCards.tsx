/*
 * Shows cards of differing heights in a FlatList that loads further pages near its end. The
 * request state decides what stands around them: without items LoadState fills the list, and with
 * items a footer holds the spinner or a retry. useNextPage gets the scroll and end events and asks
 * for more while that is allowed. Each item is drawn by the caller's Row inside a memoized card.
 * The last scroll offset is kept in a ref for the handle's scrollBy.
 */
import {
  type ComponentType,
  memo,
  type ReactNode,
  type Ref,
  useCallback,
  useContext,
  useImperativeHandle,
  useRef,
} from 'react';
import {
  FlatList,
  type ListRenderItemInfo,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { isRequestStateError, isRequestStateLoading, type RequestState } from '@/server/loaders/requestState';
import { LoadState } from '../Loadable';
import { type AnyRow, type RowProps, useNextPage, useStableProps } from '../LongList';
import { Spinner } from '../MainLoader';
import { EndRoom, useRefreshControl } from '../Page';
import { Retry } from '../Retry';
import { EGeneralColors, StylesHelper } from '../theme';

export interface LongCardsHandle {
  /** At once: for what goes on above the place that the user looks at. */
  scrollBy: (distance: number) => void;
}

export type LongCardsProps<R extends AnyRow> = RowProps<R> & {
  ref?: Ref<LongCardsHandle>;
  /** Nothing as long as nothing is loaded. */
  items?: readonly R['item'][] | null;
  /**
   * Must be unique and stay the same for an item, since the list tells its cards apart by it.
   */
  getKey: (item: R['item']) => string;
  /** A component of its own module: it receives `item` and the `rowProps`, and fills its card. */
  Row: ComponentType<R>;
  state: RequestState;
  /**
   * Serves both the failure in the empty list and the one below the cards.
   */
  onRetry: () => void;
  onRefresh?: () => void;
  /** Asked for the next page near the end, once, and never while another request runs or has failed. */
  onMore?: () => void;
  /**
   * Counts as false when left out, so no further page is asked for.
   */
  hasMore?: boolean;
  skeleton?: ReactNode;
  /** In place of "Нет результатов". */
  emptyText?: string;
  contentStyle?: StyleProp<ViewStyle>;
};

/** A paged list of cards that are as high as what they hold: months that open, for example. */
export function LongCards<R extends AnyRow>(props: LongCardsProps<R>) {
  const { items, getKey, Row, state, onRetry, onRefresh, hasMore = false } = props;
  const list = useRef<FlatList>(null);
  const offset = useRef(0);
  const endRoom = useContext(EndRoom);
  const rowProps = useStableProps<object>(props.rowProps);
  const isLoading = isRequestStateLoading(state);
  const hasFailed = isRequestStateError(state);
  const hasItems = Boolean(items?.length);
  // Without items the first load is the caller's affair. A failed request blocks further pages
  // until its state changes, so scrolling doesn't repeat it.
  const nextPage = useNextPage({
    rows: items,
    isAllowed: hasItems && hasMore && !isLoading && !hasFailed,
    onMore: props.onMore,
  });

  useImperativeHandle(props.ref, () => ({
    // Counts from the offset that the last scroll event told. From 100, a distance of -150 stops
    // at 0.
    scrollBy: (distance) =>
      list.current?.scrollToOffset({ offset: Math.max(0, offset.current + distance), animated: false }),
  }));

  // Keeps its identity until Row or rowProps changes; a new function on each render would make the
  // list draw its rows again.
  const draw = useCallback(
    ({ item }: ListRenderItemInfo<unknown>) => (
      <CardRow Row={Row as ComponentType<AnyRow>} item={item} rowProps={rowProps} />
    ),
    [Row, rowProps],
  );

  // The footer's spinner needs hasMore: with cards there and no further page, a reload shows none
  // at the end. A failure shows its retry there in either case.
  return (
    <FlatList
      ref={list}
      role="list"
      data={items ?? []}
      renderItem={draw}
      keyExtractor={getKey}
      refreshControl={useRefreshControl(onRefresh, isLoading)}
      onScroll={(event) => {
        offset.current = event.nativeEvent.contentOffset.y;
        nextPage.onScroll(event);
      }}
      scrollEventThrottle={16}
      onEndReached={nextPage.onEndReached}
      onEndReachedThreshold={0.5}
      initialNumToRender={16}
      ListEmptyComponent={
        <View role="listitem" style={styles.empty}>
          <LoadState state={state} onRetry={onRetry} skeleton={props.skeleton} emptyText={props.emptyText} />
        </View>
      }
      ListFooterComponent={
        hasItems && (hasFailed || (isLoading && hasMore)) ? (
          <View role="listitem" style={styles.footer}>
            {hasFailed ? <Retry onPress={onRetry} /> : <Spinner color={EGeneralColors.secondary} />}
          </View>
        ) : undefined
      }
      style={styles.list}
      contentContainerStyle={[styles.content, { paddingBottom: 24 - GAP + endRoom }, props.contentStyle]}
    />
  );
}

interface CardRowProps extends AnyRow {
  Row: ComponentType<AnyRow>;
  rowProps: object;
}

/**
 * Draws again when Row, item or rowProps is another object, so a changed item must be replaced,
 * not altered in place. The item is passed after rowProps and wins over an entry of the same name.
 */
const CardRow = memo(function CardRow({ Row, item, rowProps }: CardRowProps) {
  return (
    <View role="listitem" style={styles.card}>
      <Row {...rowProps} item={item} />
    </View>
  );
});

/**
 * Each card has this margin below it, the last one too. The bottom padding therefore takes it off
 * again: 24 - 16 = 8, plus endRoom, leaves 24 and endRoom below the last card.
 */
const GAP = 16;

/**
 * The content and the empty state both grow, so that LoadState has the full height of the list to
 * place itself in.
 */
const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { flexGrow: 1, paddingTop: 24 },
  card: {
    ...StylesHelper.whiteCard,
    marginBottom: GAP,
    marginHorizontal: StylesHelper.screenSide,
  },
  empty: { flexGrow: 1 },
  footer: { justifyContent: 'center', minHeight: 50, marginBottom: GAP },
});
