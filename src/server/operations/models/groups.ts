import type { EDialAlgorithms, IReceiveCallCodes } from '@/texts/enums/dialAlgorithms';
import type { IServices } from '@/texts/enums/services';
import type { YesNo } from './common';
import type { ProductService } from './product';

export interface GroupMember {
  id: string;
  name: string;
  order?: number | string | null;
  priority?: number | string | null;
  active?: boolean | null;
  /** Added from the employee list. */
  extension?: string | null;
}

/** The members of one priority, in member order. */
export interface GroupBlock<M extends GroupMember = GroupMember> {
  id: number;
  employees: M[];
}

export interface ServerGroup {
  id: string;
  name: string;
  desc?: string | null;
  /** The group's internal number. */
  extension?: string | null;
  /** In which order the members are called. */
  dial_alg_group?: EDialAlgorithms | null;
  /** Which numbers of a member ring. */
  dial_alg_users?: IReceiveCallCodes | null;
  auto_redirect?: YesNo | null;
  auto_dial?: boolean | null;
  auto_dial_abonent_id?: string | null;
  use_dynamic_ivr?: YesNo | null;
  use_dynamic_seq_num?: YesNo | null;
  melody_id?: string | null;
  members?: GroupMember[] | null;
}

export interface Group extends ServerGroup {
  blocks: GroupBlock[];
}

/** What the group form saves; a key without a value is not sent. */
export interface GroupSettings {
  name?: string;
  /** Null for a group without a number. */
  extension?: string | null;
  dial_alg_users?: IReceiveCallCodes;
  dial_alg_group?: EDialAlgorithms;
  auto_redirect?: boolean;
  auto_dial?: boolean;
  auto_dial_abonent_id?: string | null;
  melody_id?: string | null;
  use_dynamic_ivr?: boolean;
  use_dynamic_seq_num?: boolean;
}

/** A paid option that the user agreed to with the save. */
export interface PaidServiceEntry {
  code: IServices;
  title: string;
  /** Costs nothing: agreed to in silence. */
  isHidden: boolean;
  service: Partial<ProductService>;
}
