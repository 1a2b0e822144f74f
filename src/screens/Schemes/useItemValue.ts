import { useSelector } from 'react-redux';
import {
  type EIVRSchemeAction,
  EIVRSchemeTarget,
  type IVRSchemeItem,
  isIVRItemActionDialNumber,
  isIVRItemActionEmail,
  isIVRItemActionMelody,
} from '@/server/operations/models';
import { getEmployees, getMelody, getNotEmptyGroups } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';

/** The internal number of an employee whom a step calls, where another one has the same name. */
export function useNamesakeNumber({ attributes }: IVRSchemeItem): string | undefined {
  const employees = useSelector(getEmployees);
  if (attributes?.target !== EIVRSchemeTarget.member) return undefined;
  const called = employees.find(({ id }) => Number(id) === Number(attributes.fwd_target_id));
  const hasNamesake = employees.some((other) => other !== called && other.name === called?.name);
  return (hasNamesake && called?.extension) || undefined;
}

/** What a step shows of its choice; nothing for a melody, a group or an employee that isn't known. */
export function useItemValue(item: IVRSchemeItem): string {
  const { voice_id, email, target, fwd_number, fwd_target_id } = item.attributes ?? {};
  const melody = useSelector((state: RootState) => getMelody(state, String(voice_id)));
  const employees = useSelector(getEmployees);
  const groups = useSelector(getNotEmptyGroups);

  if (isIVRItemActionMelody(item)) return melody?.name ?? '';
  if (isIVRItemActionEmail(item)) return email ?? '';
  item satisfies { action: EIVRSchemeAction.dial };
  if (isIVRItemActionDialNumber(item)) return fwd_number ?? '';
  const targets = { acd: groups, member: employees, number: [] };
  return (target && targets[target].find(({ id }) => Number(id) === Number(fwd_target_id))?.name) || '';
}
