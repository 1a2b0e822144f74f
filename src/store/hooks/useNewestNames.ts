import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { readAgain } from '../requests/stale';
import type { RootState } from '../state';

/**
 * Reads the employees and groups for a screen that knows them by their ids alone: somebody else may have added those.
 * Gives what reads them once more.
 */
export function useNewestNames(productId: string) {
  const { dispatch, getState } = useStore<RootState>();
  const read = useHandler(() => readAgain(['members', 'groups'], productId, getState()).forEach(dispatch));
  useEffect(read, [read]);
  return read;
}
