import { HistoryItem, HistorySectionList } from '@/blocks/HistoryList';
import type { RequestState } from '@/server/loaders';
import type { FormattedCall } from '@/store/history/formatCall';
import type { FormattedSection } from '@/store/history/formatSections';
import texts from '@/texts/catalogue';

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

const getKey = ({ context_id }: FormattedCall) => context_id;

/** Calls by day, page by page. */
export function HistoryList(props: HistoryListProps) {
  const { sections, state, hasMore, searched, refresh, retry, loadMore, openCall } = props;
  return (
    <HistorySectionList
      sections={sections}
      getKey={getKey}
      Row={HistoryItem}
      rowProps={{ searchString: searched, openCall }}
      state={state}
      onRetry={retry}
      onRefresh={refresh}
      hasMore={hasMore}
      onMore={loadMore}
      emptyText={searched ? texts.global.noSearchResults(searched) : undefined}
    />
  );
}
