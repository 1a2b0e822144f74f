/*
 * Loads the support requests page by page, searches them while the user types, and opens one of
 * them or the form for a new one. Each load dispatches an offset and a search text; rows, page
 * info and loader states come back through selectors. Three texts are kept apart: the one typed,
 * the one searched for and the one the shown rows belong to, since each can be ahead of the next.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useChange, useHandler } from '@/components/hooks';
import { useTyping } from '@/components/search';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { receiveSupportRequestsLoader, receiveSupportRequestsPagerLoader } from '@/server/loaders';
import { isRequestStateSuccess } from '@/server/loaders/requestState';
import type { SupportRequestSummary } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { supportAC } from '@/store/actionCreatorIndex';
import { getSupportRequests, getSupportRequestsPageInfo, selectRequestState } from '@/store/selectorIndex';
import { firstRequestsPage } from '@/store/support/firstRequestsPage';
import { SupportRequestsListView } from './SupportRequestsListView';

const SHORTEST_SEARCH = 3;
const firstPageState = selectRequestState(receiveSupportRequestsLoader.key);
const nextPageState = selectRequestState(receiveSupportRequestsPagerLoader.key);

/** The company's requests to the support, newest as the server sends them. */
export function SupportRequestsList({ navigation }: ScreenProps<'SupportRequestsList'>) {
  const dispatch = useDispatch();
  const requests = useSelector(getSupportRequests);
  const pageInfo = useSelector(getSupportRequestsPageInfo);
  const state = useSelector(firstPageState);
  const moreState = useSelector(nextPageState);
  const [typed, setTyped] = useState('');
  const [search, setSearch] = useState('');
  // The search that the stored rows answer, noted when the rows change.
  const [shownSearch, setShownSearch] = useState<string>();
  const [offset, setOffset] = useState(0);

  // Starts the list over at 0 and otherwise reads a further page. The offset is kept so that a
  // retry asks for the same page and `newestState` looks at the right loader.
  const load = (wanted: string, from = 0) => {
    setOffset(from);
    dispatch(supportAC.receiveRequestsStart({ ...firstRequestsPage, offset: from, search: wanted }));
  };
  useChange(requests, () => setShownSearch(search));

  const apply = useHandler((text: string) => {
    // One or two characters leave the last search standing. An empty text passes and loads the
    // whole list, which is also how the screen starts.
    if (text && text.length < SHORTEST_SEARCH) return;
    setSearch(text);
    load(text);
  });
  useEffect(() => apply(''), [apply]);
  const applyLater = useTyping(apply);

  const type = (text: string) => {
    setTyped(text);
    applyLater(text);
  };
  const create = async () => {
    // The list is read anew and whole once the request is written: the field must say the same.
    if (typed) type('');
    await AnalyticsService.reportEvent(TEvent.Support_New_Request_Show);
    navigation.navigate('CreateSupportRequest');
  };
  const open = ({ id, number }: SupportRequestSummary) => {
    AnalyticsService.reportEvent(TEvent.Support_Show_Request);
    navigation.navigate('SupportRequest', { id, number });
  };
  // Each of the two loaders remembers how it ended last; only the newest request counts.
  const newestState = offset ? moreState : state;
  // If the rows came for an empty search and the search for "abc" then fails, the texts differ and
  // the view gets no rows, rather than ones that don't match. When a further page of the same
  // search fails, the texts are equal and the rows stay.
  const isOfOtherSearch = !isRequestStateSuccess(newestState) && search !== shownSearch;
  // A page at offset 20 with a limit of 20 is followed by 40. A missing limit falls back to that
  // of the first page.
  const nextOffset = pageInfo ? (pageInfo.offset ?? 0) + (pageInfo.limit ?? firstRequestsPage.limit) : 0;

  return (
    <SupportRequestsListView
      requests={isOfOtherSearch ? [] : requests}
      state={newestState}
      hasMore={requests.length < (pageInfo?.total ?? 0)}
      search={typed}
      isSearching={typed.length >= SHORTEST_SEARCH}
      onType={type}
      onCreate={create}
      onOpen={open}
      onRefresh={() => load(search)}
      onMore={() => load(search, nextOffset)}
      onRetry={() => load(search, offset)}
    />
  );
}
