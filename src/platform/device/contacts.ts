/*
 * Asks for access, reads the address book through expo-contacts and reshapes each person, leaving
 * out phone entries without a number. A refusal gives undefined, which a caller can tell from an
 * empty address book.
 */
import { Contact, ContactField, requestPermissionsAsync } from 'expo-contacts';
import type { ReadContacts } from './contacts.types';

const { GIVEN_NAME, FAMILY_NAME, PHONES, THUMBNAIL } = ContactField;

export const readContacts: ReadContacts = async () => {
  const { granted } = await requestPermissionsAsync();
  if (!granted) return undefined;
  const people = await Contact.getAllDetails([GIVEN_NAME, FAMILY_NAME, PHONES, THUMBNAIL]);
  return people.map(({ id, givenName, familyName, phones, thumbnail }) => ({
    recordID: id,
    givenName,
    familyName,
    phoneNumbers: (phones ?? []).flatMap(({ number }) => (number ? [{ number }] : [])),
    thumbnailPath: thumbnail,
  }));
};
