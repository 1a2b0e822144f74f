import type { ComponentProps } from 'react';
import { useSelector } from 'react-redux';
import { NeededFirst } from '@/blocks/NeededFirst';
import { LoadState, Page } from '@/components';
import { isRequestStateLoading, isRequestStateSuccess, type Loader } from '@/server/loaders';
import type { AnyAction } from '@/server/requestOptions';
import { selectRequestState } from '@/store/selectorIndex';
import { useLoadDataByAction } from '@/store/useLoadDataByAction';

interface NobodyToRecordProps extends ComponentProps<typeof NeededFirst> {
  loader: Loader;
  /** Reads those who could be recorded. */
  read: () => AnyAction;
}

/** Sends nobody to create employees or groups who has some that only could not be read. */
export function NobodyToRecord({ loader, read, ...needed }: NobodyToRecordProps) {
  const known = useSelector(selectRequestState(loader.key));
  const { requestState, loadData } = useLoadDataByAction({
    dispatchFn: read,
    loader,
    loadOnStart: !isRequestStateSuccess(known) && !isRequestStateLoading(known),
    saveDataOnUnmount: true,
  });
  if (isRequestStateSuccess(requestState)) return <NeededFirst {...needed} />;
  return (
    <Page title={needed.title}>
      <LoadState state={requestState} onRetry={loadData} />
    </Page>
  );
}
