/*
 * Shows a call list whose title and starting filter come from the route, so whoever opens the
 * screen decides what it holds. Like the history tab it swaps the list for a notice while the
 * account is frozen, but it offers neither a period picker nor an export.
 */
import { Filter } from '@/blocks/Filter';
import { Page } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { IHistoryScreensNames } from '@/texts/enumIndex';
import { BlockHistoryNotification } from './components/BlockHistoryNotification';
import { HistoryList } from './components/HistoryList';
import { HistoryOnboardingModal } from './components/HistoryOnboardingModal';
import { useCallList } from './useCallList';

/** The calls that a widget of the home screen counts. */
export function WATSHistory({ navigation, route }: ScreenProps<'WATSHistory'>) {
  const { title, filter } = route.params;
  // Called before the frozen return, so that the hook runs on every render whichever page is
  // shown.
  const calls = useCallList({ screen: IHistoryScreensNames.WATSHistory, navigation, preset: filter });

  if (calls.isFrozen) {
    return (
      <Page isTransparent title={title} onRefresh={calls.refresh} isLoading={calls.isReadingAccount}>
        <BlockHistoryNotification />
      </Page>
    );
  }
  return (
    <Page
      isTransparent
      scrolls={false}
      title={title}
      top={<Filter screen={IHistoryScreensNames.WATSHistory} />}
    >
      <HistoryList
        {...calls}
        openCall={({ context_id }) => navigation.navigate('WATSHistoryDetail', { id: context_id })}
      />
      <HistoryOnboardingModal />
    </Page>
  );
}
