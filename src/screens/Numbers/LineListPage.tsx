/*
 * Filters groups of lines by the search, turns each remaining line into an item with the caller's
 * toItem, and shows them as sections of a long list. The typed text goes two ways: straight into
 * the field, and through useTyping into the search that the sections depend on. The list stays
 * without sections until the request has succeeded.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { findInList, LongList, Page, VeltoSearchPanel } from '@/components';
import { useTyping } from '@/components/search';
import type { EStackNames } from '@/navigation/NavigationService';
import { RequestState } from '@/server/loaders';
import type { IncomingLine, LineGroup } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { IncomingLinesLoader } from './incomingLinesLoader';
import { type LineItem, LineRow } from './LineRow';

type IncomingLinesGroup = LineGroup<IncomingLine>;

interface LineListPageProps {
  title: string;
  groups: readonly IncomingLinesGroup[];
  /** What of a line is searched besides the names of the regions. */
  searched: readonly (keyof IncomingLine)[];
  /** Declared outside or memoised: another one lays out the list anew. */
  toItem: (line: IncomingLine) => LineItem;
  state: RequestState;
  onLoad: () => void;
  onOpen: (line: IncomingLine) => void;
  /** Above the first region. */
  header?: ReactNode;
  emptyText?: string;
  /** Whose tabs give way to the keyboard. */
  stackName?: EStackNames;
}

/**
 * The number stands in when a line has no abonent_id.
 */
const getKey = ({ line }: LineItem) => line.abonent_id ?? line.number ?? '';
/**
 * Empty details count as none: two rows with details and one without take 64 + 64 + 52 = 180.
 */
const getRowHeight = ({ details }: LineItem) => (details ? 64 : 52);

/** The exchange's numbers by region, with a search. */
export function LineListPage(props: LineListPageProps) {
  const { title, groups, searched, toItem, state, onLoad, onOpen, header, emptyText, stackName } = props;
  // Kept apart from the search, so that the field can show each letter without the list being
  // filtered for it.
  const [typed, setTyped] = useState('');
  const [search, setSearch] = useState('');
  const type = useTyping(setSearch);

  // The search runs before toItem, so only lines that are left get an item, and count is that of
  // the groups as findInList returns them.
  const sections = useMemo(
    () =>
      findInList<IncomingLinesGroup>(
        groups,
        search,
        ['region_name'],
        { arrayName: 'data', keys: searched },
        true,
      ).map(({ region_name, data }) => ({
        title: region_name ?? '',
        count: data.length,
        data: data.map(toItem),
      })),
    [groups, search, searched, toItem],
  );
  const isLoaded = state === RequestState.success;
  // An empty list without a search is not a failed search: it keeps its header and shows the
  // caller's emptyText.
  const hasFoundNothing = Boolean(search) && !sections.length;

  // Clearing comes through here as well, with '', so that field and search are emptied together.
  const changeSearch = (text: string) => {
    setTyped(text);
    type(text);
  };

  // When a search finds nothing, the header gives way and the empty text quotes what was typed.
  return (
    <Page
      isTransparent
      title={title}
      scrolls={false}
      top={
        <VeltoSearchPanel
          searchValue={typed}
          placeholder={texts.dashboard.settings.connectedNumbers.searchPlaceholder}
          stackName={stackName}
          handleSearchChange={changeSearch}
          handleSearchInputClear={() => changeSearch('')}
        />
      }
    >
      <LongList
        sections={isLoaded ? sections : undefined}
        getKey={getKey}
        Row={LineRow}
        rowProps={{ onOpen }}
        rowHeight={getRowHeight}
        lineStart={56}
        state={state}
        onRetry={onLoad}
        onRefresh={onLoad}
        header={isLoaded && !hasFoundNothing ? header : undefined}
        skeleton={<IncomingLinesLoader />}
        emptyText={hasFoundNothing ? texts.global.noSearchResults(typed) : emptyText}
      />
    </Page>
  );
}
