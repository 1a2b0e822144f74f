import { startTransition, useEffect, useState } from 'react';
import { useHandler, useIsInFront } from '@/components/hooks';
import { useOwnNavigation } from '@/navigation/screenNavigation';
import { changeWidgets, list, type MainScreenWidget } from '@/services/mainScreenWidgets';
import { PERMISSION } from '@/services/PermissionService';
import { usePermission } from '@/services/usePermission';

const tagsOf = (widgets: readonly MainScreenWidget[]) => widgets.map(({ tag }) => tag).join();

/** The cards that the user wants to see, in his order; read again whenever he comes back. */
export function useWidgets(): readonly MainScreenWidget[] {
  const navigation = useOwnNavigation();
  const seesSchemes = usePermission(PERMISSION.VIEW_IVR, useIsInFront(), false);
  const [shown, setShown] = useState<readonly MainScreenWidget[]>([]);

  const read = useHandler(() =>
    changeWidgets(({ widgets, isMissing }) => {
      const next = isMissing ? list : widgets;
      const active = next?.filter(({ isActive }) => isActive);
      // All cards at once would hold up a finger.
      if (active) {
        startTransition(() => setShown((before) => (tagsOf(before) === tagsOf(active) ? before : active)));
      }
      return isMissing ? list : undefined;
    }),
  );
  useEffect(() => {
    read();
  }, [read]);
  useEffect(() => navigation?.addListener('focus', read), [navigation, read]);

  return shown.filter(({ tag }) => tag !== 'SchemesWidget' || seesSchemes);
}
