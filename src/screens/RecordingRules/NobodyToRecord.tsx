/*
 * Stands in where there is nobody to choose for recording, and tells a list that is really empty
 * from one that hasn't been read. Once the loader has succeeded it shows the advice to create
 * somebody first; until then it shows a load state with a retry.
 */
import type { ComponentProps } from 'react';
import { useSelector } from 'react-redux';
import { NeededFirst } from '@/blocks/NeededFirst';
import { LoadState, Page } from '@/components';
import { isRequestStateSuccess, type Loader } from '@/server/loaders';
import type { AnyAction } from '@/server/requestOptions';
import { useAccountReading } from '@/store/hooks/useAccountReading';
import { useMissingList } from '@/store/hooks/useMissingList';
import { getProductId } from '@/store/selectorIndex';

interface NobodyToRecordProps extends ComponentProps<typeof NeededFirst> {
  loader: Loader;
  /** Reads those who could be recorded. */
  read: () => AnyAction;
}

/** Sends nobody to create employees or groups who has some that only could not be read. */
export function NobodyToRecord({ loader, read, ...needed }: NobodyToRecordProps) {
  const { requestState, loadData } = useMissingList(loader, read);
  // Without an exchange the list can't be the thing to wait for, so both the state shown and the
  // retry switch to the reading of the account.
  const productId = useSelector(getProductId);
  const account = useAccountReading();
  if (isRequestStateSuccess(requestState)) return <NeededFirst {...needed} />;
  return (
    <Page title={needed.title}>
      <LoadState
        state={productId ? requestState : account.state}
        onRetry={productId ? loadData : account.readAgain}
      />
    </Page>
  );
}
