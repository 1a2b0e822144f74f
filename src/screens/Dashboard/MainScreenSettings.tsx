/*
 * Keeps the full list of cards in state and in storage, but passes on just those that this account
 * may see. The stored list is read once after mounting, and until then the default one is shown.
 * Switching and reordering both start from the full list, so hidden cards survive every change.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { changeWidgets, list, type MainScreenWidget } from '@/services/mainScreenWidgets';
import { PERMISSION } from '@/services/PermissionService';
import { usePermission } from '@/services/usePermission';
import { usePaidOption } from '@/store/hooks/usePaidOption';
import { getAccount } from '@/store/selectorIndex';
import { IServices } from '@/texts/enums/services';
import { MainScreenSettingsView } from './MainScreenSettingsView';

/** Which cards the home screen shows, and in which order. Each change is kept at once. */
export function MainScreenSettings() {
  const account = useSelector(getAccount);
  const hasAnalytics = Boolean(usePaidOption(IServices.BA_LITE).code);
  const isAnalyticsShown = hasAnalytics && !account?.isInsufficientFunds;
  const seesSchemes = usePermission(PERMISSION.VIEW_IVR, undefined, false);
  const [widgets, setWidgets] = useState<readonly MainScreenWidget[]>(list);

  // State and storage get the same full list. Passing the filtered one would shorten it, and the
  // length check at the next start would throw the user's order away.
  const change = useHandler((next: readonly MainScreenWidget[]) => {
    setWidgets(next);
    changeWidgets(() => next);
  });
  useEffect(() => {
    changeWidgets(({ widgets: stored }) => {
      // A missing list, or one of another length than `list`, is replaced by the default.
      // Returning it stores it as well.
      const valid = stored?.length === list.length ? stored : list;
      setWidgets(valid);
      return valid;
    });
  }, []);

  const isShown = ({ tag }: MainScreenWidget) =>
    (tag !== 'BusinessAnalyticsWidget' || isAnalyticsShown) && (tag !== 'SchemesWidget' || seesSchemes);

  return (
    <MainScreenSettingsView
      widgets={widgets.filter(isShown)}
      onSwitch={(tag, isActive) =>
        change(widgets.map((widget) => (widget.tag === tag ? { ...widget, isActive } : widget)))
      }
      onReorder={(shown) => {
        // A card that can't be shown now keeps its place for later.
        const rest = [...shown];
        // Only the places of shown cards are refilled. With A, hidden B and C, a new order of C, A
        // gives C, B, A. `rest` is a copy because `shift` empties it.
        change(widgets.map((widget) => (isShown(widget) ? (rest.shift() ?? widget) : widget)));
      }}
    />
  );
}
