/*
 * Lists contacts that the caller passes in, in sections and with a search, and hands the tapped
 * one back. The data goes one way through entries, the search and the sections, and a tap goes the
 * other way: from the row's id to the caller's own contact. The names and numbers of that contact
 * are tidied just before it is handed over.
 */
import { useMemo, useState } from 'react';
import { findInList, LongList, Page, VeltoSearchPanel } from '@/components';
import { useTyping } from '@/components/search';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { RequestState } from '@/server/loaders';
import texts from '@/texts/catalogue';
import { completeMobile } from '@/texts/format';
import { CONTACT_TEXT_START, ContactRow } from './ContactRow';
import { toContactSections, toEntries } from './contactSections';
import { useHandBack } from './useHandBack';

const { contactList, searchByTelAndName, noContacts, noPermissionContacts } = texts.employees;

const getId = ({ id }: { id: string }) => id;
/**
 * The list asks for a retry handler, but nothing is loaded here and its state is fixed at success.
 */
const doNothing = () => undefined;

/** Chooses somebody from the phone's address book, which the screen that asks has read. */
export function ContactList({ navigation, route: { params } }: ScreenProps<'ContactList'>) {
  const { contacts, getContact, screenTitle = contactList, isNotAccess = false } = params;
  const handBack = useHandBack(navigation);
  const [search, setSearch] = useState('');
  const type = useTyping(setSearch);

  // Kept apart from the sections, so that a change of the search repeats the filtering but not the
  // conversion of the whole address book.
  const entries = useMemo(() => toEntries(contacts), [contacts]);
  const sections = useMemo(
    () => toContactSections(findInList(entries, search, ['name', 'formalName', 'phoneNumber'])),
    [entries, search],
  );
  // A row has only the fields that it draws, so the full contact is looked up by recordID. An id
  // without a contact leaves the page open. Missing names become empty strings, and the copies
  // keep the caller's contacts unchanged.
  const choose = ({ id }: { id: string }) => {
    const contact = contacts.find(({ recordID }) => recordID === id);
    if (!contact) return;
    const { givenName, familyName, phoneNumbers } = contact;
    handBack(() =>
      getContact({
        ...contact,
        givenName: givenName?.trim() ?? '',
        familyName: familyName?.trim() ?? '',
        phoneNumbers: phoneNumbers.map((phone) => ({ ...phone, number: completeMobile(phone.number) })),
      }),
    );
  };

  // The refused permission comes first, so it is named even when something has been typed.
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
          handleSearchChange={type}
          handleSearchInputClear={() => type('')}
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
