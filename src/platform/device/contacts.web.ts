import type { ReadContacts } from './contacts.types';

/** A browser has no address book, but whoever serves a test build may lend it one. */
export const readContacts: ReadContacts = async () => {
  const address = document.documentElement.dataset.contacts;
  if (!address) return [];
  const answer = await fetch(address);
  return answer.json();
};
