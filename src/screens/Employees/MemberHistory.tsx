/*
 * Shows the calls of one employee as a list that grows on demand. useMemberCalls supplies the
 * calls, and LongList reports back to it through load and loadMore; pressing a row opens the
 * details of its call.
 */
import { ListSkeleton, LongList, Page } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import type { CallHistoryEntry } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { CARD_TEXT_START } from './ContainerItem';
import { MemberCallRow } from './MemberCallRow';
import { useMemberCalls } from './useMemberCalls';

/**
 * Has to be unique among the calls, as it tells the rows apart; the same id opens the details.
 */
const getKey = ({ context_id }: CallHistoryEntry) => context_id;

/** All calls of an employee's last month. */
export function MemberHistory({ navigation, route: { params } }: ScreenProps<'MemberHistory'>) {
  // Only the first employee of the filter counts. The state of the list and that of loading more
  // are kept apart.
  const { calls, state, load, loadMore, moreState, hasMore } = useMemberCalls(params.filter.employees[0]);
  return (
    <Page title={params.title} scrolls={false}>
      <LongList
        items={calls}
        getKey={getKey}
        Row={MemberCallRow}
        rowProps={{ onPress: ({ context_id }) => navigation.navigate('HistoryDetail', { id: context_id }) }}
        lineStart={CARD_TEXT_START}
        state={state}
        onRetry={load}
        hasMore={hasMore}
        moreState={moreState}
        onMore={loadMore}
        skeleton={<ListSkeleton />}
        emptyText={texts.employees.employeeCard.noCalls}
      />
    </Page>
  );
}
