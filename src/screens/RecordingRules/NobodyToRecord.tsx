import type { ComponentProps } from 'react';
import { NeededFirst } from '@/blocks/NeededFirst';
import { LoadState, Page } from '@/components';
import { isRequestStateSuccess, type Loader } from '@/server/loaders';
import type { AnyAction } from '@/server/requestOptions';
import { useMissingList } from '@/store/hooks/useMissingList';

interface NobodyToRecordProps extends ComponentProps<typeof NeededFirst> {
  loader: Loader;
  /** Reads those who could be recorded. */
  read: () => AnyAction;
}

/** Sends nobody to create employees or groups who has some that only could not be read. */
export function NobodyToRecord({ loader, read, ...needed }: NobodyToRecordProps) {
  const { requestState, loadData } = useMissingList(loader, read);
  if (isRequestStateSuccess(requestState)) return <NeededFirst {...needed} />;
  return (
    <Page title={needed.title}>
      <LoadState state={requestState} onRetry={loadData} />
    </Page>
  );
}
