/** A person in the phone's address book. */
export interface DeviceContact {
  recordID: string;
  givenName?: string | null;
  familyName?: string | null;
  phoneNumbers: { number: string }[];
  /** The photo's file on the phone. */
  thumbnailPath?: string | null;
}

/** The whole address book; nothing when the user refuses access. Asks him once. */
export type ReadContacts = () => Promise<DeviceContact[] | undefined>;
