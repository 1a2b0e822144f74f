/** A number of the exchange, as callers see it when an employee calls out. */
export interface OutgoingNumber {
  number: string;
  abonent_id?: string | null;
  region_id?: string | null;
  region_name?: string | null;
  /** The user's own comment. */
  number_desc?: string | null;
  /** The number as it is shown. */
  number_title?: string | null;
  /** "SIP" for a number of another operator. */
  number_type?: string | null;
}

export interface IncomingLine extends OutgoingNumber {
  profile_id?: string | null;
  active_fwd_schema_id?: string | null;
}

/** The numbers of one region, as the pickers list them. */
export interface LineGroup<L extends OutgoingNumber = OutgoingNumber> {
  index: number;
  region_id: string;
  region_name?: string | null;
  data: L[];
}

export interface SiteWidget {
  id: string;
  name: string;
  schema_id?: string | null;
  schema_name?: string | null;
  lines?: string[] | null;
}

export interface Widgets {
  call_site: SiteWidget[];
  multi_channel: { id: string; name: string }[];
}

export interface Region {
  region_id: string;
  region_name: string;
}

/** A call-distribution scheme in the list. */
export interface FwdSchema {
  id: string;
  name: string;
  desc?: string | null;
  lines?: string[] | null;
}

export interface Melody {
  id: string;
  name: string;
  is_system?: boolean | null;
}

/** What is marked and chosen in a list of melodies. Without an id, or with "0", it is the choice of none. */
export interface MelodyChoice extends Partial<Omit<Melody, 'id'>> {
  id: string | null;
}
