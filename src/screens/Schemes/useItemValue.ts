import { useSelector } from 'react-redux';
import { ILoaderName, isRequestStateSuccess } from '@/server/loaders';
import {
  EAdditionAction,
  EIVRSchemeAction,
  EIVRSchemeTarget,
  type IVRSchemeItem,
  isIVRItemActionDialNumber,
  isIVRItemActionEmail,
  isIVRItemActionMelody,
} from '@/server/operations/models';
import {
  getEmployees,
  getGroupsList,
  getMelody,
  getNotEmptyGroups,
  getVoiceSettings,
  isUnmanned,
  selectRequestState,
} from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';

const getVoiceMailState = selectRequestState(ILoaderName.voiceMailSettings);

/**
 * What stands under a step's choice: the internal number of an employee who has a namesake, that nobody takes the calls
 * of a group, or that the exchange sends nothing to the address.
 */
export function useItemNote(item: IVRSchemeItem): string | undefined {
  const employees = useSelector(getEmployees);
  const groups = useSelector(getGroupsList);
  const voiceMail = useSelector(getVoiceSettings)?.settings;
  // What is there before may be another exchange's.
  const isVoiceMailRead = isRequestStateSuccess(useSelector(getVoiceMailState));
  const { target, fwd_target_id, email } = item.attributes ?? {};

  if (item.action === EIVRSchemeAction.voice_mail) {
    const isSilent = isVoiceMailRead && voiceMail?.action === EAdditionAction.DO_NOT_SEND;
    return email && isSilent ? texts.dashboard.settings.voiceMail.actions.DO_NOT_SEND : undefined;
  }
  if (target === EIVRSchemeTarget.acd) {
    return isUnmanned(groups, fwd_target_id) ? texts.group.nobodyAnswers : undefined;
  }
  if (target !== EIVRSchemeTarget.member) return undefined;
  const called = employees.find(({ id }) => Number(id) === Number(fwd_target_id));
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
