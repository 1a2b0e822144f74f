import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { RxService, RxServiceTypes } from '@/components/search';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { receiveSupportRequestsLoader, receiveSupportRequestsPagerLoader } from '@/server/loaders';
import { isRequestStateError, isRequestStateLoading } from '@/server/loaders/requestState';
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
  const [typing] = useState(() => new RxService<string>({ type: RxServiceTypes.debounce }));

  const load = (wanted: string, offset = 0) =>
    dispatch(supportAC.receiveRequestsStart({ ...firstRequestsPage, offset, search: wanted }));

  const apply = useHandler((text: string = '') => {
    if (text && text.length < SHORTEST_SEARCH) return;
    setSearch(text);
    load(text);
  });
  useEffect(() => {
    apply();
    const typed$ = typing.getSearchTypeSubject().subscribe((text) => apply(text));
    return () => typed$.unsubscribe();
  }, [typing, apply]);

  const type = (text: string) => {
    setTyped(text);
    typing.next(text);
  };
  const create = async () => {
    await AnalyticsService.reportEvent(TEvent.Support_New_Request_Show);
    navigation.navigate('CreateSupportRequest');
  };
  const open = ({ id, number }: SupportRequestSummary) => {
    AnalyticsService.reportEvent(TEvent.Support_Show_Request);
    navigation.navigate('SupportRequest', { id, number });
  };
  const isPaging = isRequestStateLoading(moreState) || isRequestStateError(moreState);
  const nextOffset = pageInfo ? (pageInfo.offset ?? 0) + (pageInfo.limit ?? firstRequestsPage.limit) : 0;

  return (
    <SupportRequestsListView
      requests={requests}
      state={isPaging ? moreState : state}
      hasMore={requests.length < (pageInfo?.total ?? 0)}
      search={typed}
      isSearching={typed.length >= SHORTEST_SEARCH}
      onType={type}
      onCreate={create}
      onOpen={open}
      onRefresh={() => load(search)}
      onMore={() => load(search, nextOffset)}
      onRetry={() => load(search, isPaging ? nextOffset : 0)}
    />
  );
}
