import { useEffect, useMemo, useState } from 'react';
import { findInList, LongList, Page, VeltoSearchPanel } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { RequestState } from '@/server/loaders';
import texts from '@/texts/catalogue';
import { CONTACT_TEXT_START, ContactRow } from './ContactRow';
import { toContactSections, toEntries } from './contactSections';
import { useHandBack } from './useHandBack';

const { contactList, searchByTelAndName, noContacts, noPermissionContacts } = texts.employees;
const TYPING_PAUSE_MS = 500;

const getId = ({ id }: { id: string }) => id;
const doNothing = () => undefined;

/** Chooses somebody from the phone's address book, which the screen that asks has read. */
export function ContactList({ navigation, route: { params } }: ScreenProps<'ContactList'>) {
  const { contacts, getContact, screenTitle = contactList, isNotAccess = false } = params;
  const handBack = useHandBack(navigation);
  const [typed, setTyped] = useState('');
  const [search, setSearch] = useState('');

  useEffect(() => {
    const timer = setTimeout(() => setSearch(typed), typed ? TYPING_PAUSE_MS : 0);
    return () => clearTimeout(timer);
  }, [typed]);

  const entries = useMemo(() => toEntries(contacts), [contacts]);
  const sections = useMemo(
    () => toContactSections(findInList(entries, search, ['givenName', 'familyName', 'phoneNumber'])),
    [entries, search],
  );
  const choose = ({ id }: { id: string }) => {
    const contact = contacts.find(({ recordID }) => recordID === id);
    if (!contact) return;
    const { givenName, familyName } = contact;
    handBack(() =>
      getContact({
        ...contact,
        givenName: givenName?.trim() ?? '',
        familyName: familyName?.trim() ?? '',
      }),
    );
  };

  const getEmptyText = () => {
    if (isNotAccess) return noPermissionContacts;
    return search ? texts.global.noSearchResults(search) : noContacts;
  };
  return (
    <Page
      title={screenTitle}
      transparentWATS
      scrolls={false}
      top={
        <VeltoSearchPanel
          placeholder={searchByTelAndName}
          searchValue={typed}
          handleSearchChange={setTyped}
          handleSearchInputClear={() => setTyped('')}
        />
      }
    >
      <LongList
        sections={sections}
        getKey={getId}
        Row={ContactRow}
        rowProps={{ onPress: choose }}
        lineStart={CONTACT_TEXT_START}
        hasIndex
        state={RequestState.success}
        onRetry={doNothing}
        emptyText={getEmptyText()}
      />
    </Page>
  );
}
