import { useState } from 'react';
import { RefreshControl } from '@/platform/drawing/RefreshControl';
import { REFRESH } from '@/texts/spoken';
import { useChange } from '../hooks';
import { EGeneralColors } from '../theme';

/** What a scroll view or a list takes as its `refreshControl`. It spins only for a load that the user pulled for. */
export function useRefreshControl(onRefresh?: () => void, isLoading = false) {
  const [isAsked, setIsAsked] = useState(false);
  useChange(isLoading, () => {
    if (!isLoading) setIsAsked(false);
  });
  // Around a list that can't be refreshed for a while it stays: without it the list would begin anew at its top.
  const [isNeeded, setIsNeeded] = useState(false);
  if (onRefresh && !isNeeded) setIsNeeded(true);
  if (!isNeeded && !onRefresh) return undefined;
  return (
    <RefreshControl
      isEnabled={Boolean(onRefresh)}
      refreshing={isAsked && isLoading}
      onRefresh={() => {
        setIsAsked(true);
        onRefresh?.();
      }}
      label={REFRESH}
      color={EGeneralColors.primary}
    />
  );
}
