import type { EDialAlgorithm, EProtocol } from '@/texts/enums/dialAlgorithms';
import type { AutoAttendantRule, EAutoAttendantStatus } from './autoAttendant';

export interface MemberNumber {
  id?: string | number;
  number?: string | null;
  protocol?: EProtocol | null;
  is_active?: boolean | null;
  /** Seconds. */
  wait_time?: number | null;
  order?: number | null;
}

export interface MemberGroup {
  id: string;
  name: string;
  desc?: string | null;
}

/** One employee. */
export interface Member {
  id: string;
  name: string;
  /** The internal number. */
  extension?: string | null;
  email?: string | null;
  mobile?: string | null;
  department?: string | null;
  position?: string | null;
  dial_algorithm?: EDialAlgorithm | null;
  role_id?: string | null;
  sip_access?: boolean | null;
  /** The outgoing number that the employee's calls show. */
  subst_ani_abonent_id?: number | null;
  default_number_id?: string | null;
  login: string;
  password?: string | null;
  groups?: MemberGroup[] | null;
  numbers?: MemberNumber[] | null;
  auto_secretary: { status: EAutoAttendantStatus; rules: AutoAttendantRule[] };
}

/** The one of his numbers that rings where only one shall. */
export const findMainNumber = ({
  default_number_id,
  numbers,
}: Pick<Member, 'default_number_id' | 'numbers'>): MemberNumber | undefined =>
  default_number_id ? numbers?.find(({ id }) => String(id) === String(default_number_id)) : undefined;

/** A robot has no personal secretary. */
export const isRobotRole = (roleId?: string | null) => roleId === '8';

/** The choice of no outgoing number. */
export const noRecallNumberAbonentId = 'noRecallNumber';
