import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isRequestStateError, isRequestStateSuccess, type RequestState } from '@/server/loaders/requestState';
import { Spinner } from '../MainLoader';
import { NoResults } from '../NoResults';
import { Retry } from '../Retry';
import { EGeneralColors } from '../theme';

export interface LoadStateProps {
  /** The state of the loader's request. */
  state: RequestState;
  onRetry: () => void;
  /** Stands in place of the spinner: skeleton rows. */
  skeleton?: ReactNode;
  /** In place of "Ошибка при получении данных. Попробовать снова?" */
  failedText?: string;
  /** In place of "Нет результатов"; `empty` stands in place of the whole text. */
  emptyText?: string;
  empty?: ReactNode;
}

/** What stands where nothing is to show: loading, a failure with retry, or that there is nothing. */
export const LoadState = memo(function LoadState(props: LoadStateProps) {
  const { state, onRetry, skeleton, failedText, emptyText, empty } = props;
  const hasFailed = isRequestStateError(state);
  const isLoaded = isRequestStateSuccess(state);
  if (!hasFailed && !isLoaded && skeleton) return skeleton;
  return (
    <View aria-live="polite" style={styles.space}>
      <View style={styles.above} />
      <View style={styles.state}>
        {hasFailed && <Retry text={failedText} onPress={onRetry} style={styles.retry} />}
        {isLoaded && (empty ?? <NoResults text={emptyText} style={styles.empty} />)}
        {!hasFailed && !isLoaded && <Spinner size="large" color={EGeneralColors.secondary} />}
      </View>
      <View style={styles.below} />
    </View>
  );
});

export interface LoadableProps<T> extends LoadStateProps {
  /** What the content shows. An empty list counts as nothing. */
  data: T | null | undefined;
  children: ReactNode | ((data: T) => ReactNode);
}

/**
 * Shows what a loader brings: loading, then the content, a failure with retry, or that there is nothing.
 * Content once there stays while it is loaded again, also when that fails. Fits into a page as well as into a card.
 *
 *     <Loadable
 *       state={requestState}
 *       data={tariff}
 *       onRetry={loadData}
 *       skeleton={<TariffSkeleton />}
 *       emptyText={texts.tariffs.nothing}
 *     >
 *       {(tariff) => <TariffCard tariff={tariff} />}
 *     </Loadable>
 */
export function Loadable<T>({ data, children, ...stateProps }: LoadableProps<T>) {
  if (data === null || data === undefined || (Array.isArray(data) && data.length === 0)) {
    return <LoadState {...stateProps} />;
  }
  return typeof children === 'function' ? children(data) : children;
}

const styles = StyleSheet.create({
  // In a card as high as its content the room above and below is nothing.
  space: { flexGrow: 1 },
  above: { flexGrow: 46 },
  below: { flexGrow: 54 },
  // As high as the two lines of a failure: a card keeps its height whatever comes.
  state: { justifyContent: 'center', minHeight: 44 },
  retry: { padding: 0 },
  empty: { marginTop: 0 },
});
