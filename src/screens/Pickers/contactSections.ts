import type { ListSection } from '@/components';
import { EContactColors } from '@/components/theme';
import type { DeviceContact } from '@/platform/device/contacts.types';
import { toOnlyDigits } from '@/texts/format';

/** A contact with a number. What is searched of it may hold search marks. */
export interface ContactEntry {
  id: string;
  givenName: string;
  name: string;
  /** The family name in front, as many write it. */
  formalName: string;
  /** The digits of the first number. */
  phoneNumber: string;
  photo?: string;
}

export interface ContactRowItem extends ContactEntry {
  initial: string;
  color: string;
}

const colors = Object.values(EContactColors);

const join = (...names: string[]) => names.filter(Boolean).join(' ');

const compareTexts = (a: string, b: string) => (a < b ? -1 : Number(a > b));

/** By the first name, those without one in front. Who has no number can't be chosen. */
export const toEntries = (contacts: readonly DeviceContact[]): ContactEntry[] =>
  contacts
    .filter(({ phoneNumbers }) => phoneNumbers[0])
    .map(({ recordID, phoneNumbers, thumbnailPath, ...contact }) => {
      const givenName = contact.givenName?.trim() ?? '';
      const familyName = contact.familyName?.trim() ?? '';
      return {
        id: recordID,
        givenName,
        name: join(givenName, familyName),
        formalName: join(familyName, givenName),
        phoneNumber: toOnlyDigits(phoneNumbers[0].number),
        photo: thumbnailPath?.trim() || undefined,
      };
    })
    .sort((a, b) => compareTexts(a.givenName, b.givenName));

/** The first sign whole: an emoji takes the room of two letters. */
const getInitial = ({ givenName }: ContactEntry) => [...givenName][0] ?? ' ';

/** By the first letter, digits in front. Neighbours get different colours, the first letter's people share one. */
export function toContactSections(entries: readonly ContactEntry[]): ListSection<ContactRowItem>[] {
  const byInitial = new Map<string, ContactEntry[]>();
  for (const entry of entries) {
    const initial = getInitial(entry);
    byInitial.set(initial, [...(byInitial.get(initial) ?? []), entry]);
  }
  const isDigit = (text: string) => text >= '0' && text <= '9';
  const titles = [...byInitial.keys()].sort(
    (a, b) => Number(isDigit(b)) - Number(isDigit(a)) || compareTexts(a, b),
  );
  let place = 0;
  return titles.map((title, index) => ({
    title,
    data: (byInitial.get(title) ?? []).map((entry) => {
      if (index > 0) place++;
      return { ...entry, initial: title, color: colors[place % colors.length] };
    }),
  }));
}
