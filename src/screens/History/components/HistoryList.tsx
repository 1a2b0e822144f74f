/*
 * Connects the loaded calls to the sectioned list and to the action sheet of a single call. Data,
 * loading state and paging come from the parent through props; only the chosen call and the
 * sheet's visibility are kept here. A row either opens its call through the parent or opens the
 * sheet through openRecall.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { CallActionSheet } from '@/blocks/Calls';
import { HistoryItem, HistorySectionList } from '@/blocks/HistoryList';
import { useHandler } from '@/components/hooks';
import { useOwnNavigation } from '@/navigation/screenNavigation';
import { RequestState } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import type { FormattedCall } from '@/store/history/formatCall';
import type { FormattedSection } from '@/store/history/formatSections';
import texts from '@/texts/catalogue';
import { isHistoryHintShown } from './HistoryOnboardingModal';

interface HistoryListProps {
  sections?: readonly FormattedSection[] | null;
  state: RequestState;
  hasMore: boolean;
  /** What the shown calls were searched for. */
  searched?: string;
  refresh: () => void;
  retry: () => void;
  loadMore: () => void;
  openCall: (call: FormattedCall) => void;
}

/**
 * Rows are identified by the same id by which the export merges repeated calls.
 */
const getKey = ({ context_id }: FormattedCall) => context_id;

/** Calls by day, page by page. */
export function HistoryList(props: HistoryListProps) {
  const { sections, state, hasMore, searched, refresh, retry, loadMore, openCall } = props;
  const navigation = useOwnNavigation();
  // Closing the sheet leaves this set, so the sheet keeps its call while it goes away.
  const [chosen, setChosen] = useState<FormattedCall>();
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  // Names would shine through behind the hint's words.
  const isCovered = useSelector(isHistoryHintShown);

  const openRecall = useHandler((call: FormattedCall) => {
    AnalyticsService.reportEvent(TEvent.History_Call_Settings);
    setChosen(call);
    setIsMenuOpen(true);
  });
  // Leaving the screen closes the sheet. addListener returns its own unsubscribe function, which
  // the effect passes on as cleanup; without a navigation object there is nothing to undo.
  useEffect(() => navigation?.addListener('blur', () => setIsMenuOpen(false)), [navigation]);

  // While the hint is open the list gets no sections and a state of in progress, so it appears to
  // be loading rather than empty. The real props return as soon as the hint closes.
  return (
    <>
      <HistorySectionList
        sections={isCovered ? undefined : sections}
        getKey={getKey}
        Row={HistoryItem}
        rowProps={{ searchString: searched, openCall, openRecall }}
        state={isCovered ? RequestState.in_progress : state}
        onRetry={retry}
        onRefresh={refresh}
        hasMore={hasMore}
        onMore={loadMore}
        emptyText={searched ? texts.global.noSearchResults(searched) : undefined}
      />
      <CallActionSheet call={chosen} visible={isMenuOpen} onRequestClose={() => setIsMenuOpen(false)} />
    </>
  );
}
