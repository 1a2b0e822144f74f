/*
 * Lays out the list of support requests, with the button for a new one and the search field above
 * the cards. It keeps no state: what it shows comes in as props, and what the user does goes out
 * through callbacks.
 */
import { StyleSheet, View } from 'react-native';
import { IButtonType, LongCards, Page, VeltoButton, VeltoSearchPanel } from '@/components';
import { StylesHelper } from '@/components/theme';
import type { RequestState } from '@/server/loaders';
import type { SupportRequestSummary } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { SupportRequestsListItem } from './SupportRequestsListItem';

interface SupportRequestsListViewProps {
  requests: readonly SupportRequestSummary[];
  state: RequestState;
  hasMore: boolean;
  /**
   * The text as it stands in the field, which may be ahead of the rows. Clearing the field goes
   * through `onType` as well, with an empty text.
   */
  search: string;
  /**
   * Chooses between the two texts for an empty list. One or two characters are not searched for,
   * so they don't count as a search here.
   */
  isSearching: boolean;
  onType: (text: string) => void;
  onCreate: () => void;
  onOpen: (request: SupportRequestSummary) => void;
  onRefresh: () => void;
  /**
   * Asks for the next page, whereas `onRefresh` starts at the first and `onRetry` repeats the one
   * asked for last.
   */
  onMore: () => void;
  onRetry: () => void;
}

const { title, newRequest, search: searchFor, empty } = texts.support;

export const SupportRequestsListView = (props: SupportRequestsListViewProps) => (
  <Page
    title={title}
    scrolls={false}
    top={
      <>
        <View style={styles.create}>
          <VeltoButton type={IButtonType.main} title={newRequest.createNew} onPress={props.onCreate} />
        </View>
        <VeltoSearchPanel
          searchValue={props.search}
          placeholder={searchFor}
          handleSearchChange={props.onType}
          handleSearchInputClear={() => props.onType('')}
        />
      </>
    }
  >
    <LongCards
      items={props.requests}
      getKey={(request) => request.id}
      Row={SupportRequestsListItem}
      rowProps={{ onPress: props.onOpen }}
      state={props.state}
      onRetry={props.onRetry}
      onRefresh={props.onRefresh}
      hasMore={props.hasMore}
      onMore={props.onMore}
      contentStyle={styles.list}
      emptyText={props.isSearching ? texts.global.noSearchResults(props.search) : empty}
    />
  </Page>
);

const styles = StyleSheet.create({
  create: { paddingTop: 16, paddingHorizontal: StylesHelper.screenSide, paddingBottom: 8 },
  list: { paddingTop: 8 },
});
