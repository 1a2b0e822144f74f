/*
 * Builds the call recording settings of one exchange from its profile. The profile's hasRules flag
 * steers three things together: whether rules exist, where the files go and which mail address
 * gets them.
 */
import type { ProductProfile, Recording, RecordingRule } from '../model';
import { groupIds, memberIds } from './ids';

const ruleBase: Omit<RecordingRule, 'id'> = {
  active: true,
  group_id: null,
  group_recording_type: null,
  member_id: null,
  member_number_id: null,
  number: null,
  number_type: null,
  email: '',
  desc: '',
  incoming: true,
  outgoing: true,
  internal: true,
};

/** One rule of every kind, one switched off, one for a group that is gone. */
const createRules = (profile: ProductProfile): RecordingRule[] => {
  const [member, second] = memberIds(profile).map(Number);
  const [group] = groupIds(profile).map(Number);
  // The member's id with a 1 appended names the number: a second member 12 gives member_number_id
  // 121.
  const rules: Partial<RecordingRule>[] = [
    { member_id: member, email: 'records@example.ru', desc: 'Руководитель' },
    { member_id: second, member_number_id: Number(`${second}1`), internal: false },
    { group_id: group, group_recording_type: 'group_and_direct', desc: 'Вся группа' },
    { group_id: 1, group_recording_type: 'group' },
    { number: '74951112201', number_type: 'number', outgoing: false, internal: false },
    { number: 'office@sip.example.ru', number_type: 'sip', active: false },
  ];
  // A rule's own fields are spread after the base and win over it. The id follows the position, so
  // the first rule gets 1 and the sixth 6.
  return rules.map((rule, index) => ({ ...ruleBase, ...rule, id: index + 1 }));
};

/**
 * The fifth and sixth members are left out of recording; a profile with five members leaves out
 * one, a smaller one nobody.
 */
export const createRecording = (profile: ProductProfile): Recording => ({
  tariff: profile.recording.active,
  mode: profile.recording.mode,
  all: {
    incoming: true,
    outgoing: true,
    internal: false,
    exclude_members: memberIds(profile)
      .slice(4, 6)
      .map((id) => ({ id: Number(id) })),
  },
  settings: {
    rec_quality: 'standard',
    rec_dest: profile.recording.hasRules ? 'cloud_and_email' : 'cloud',
    rec_mail: profile.recording.hasRules ? 'records@example.ru' : '',
    call_rec_file_format: '%date%_%time%_%from%_%to%',
    call_rec_member_format: 'name',
    rec_on_demand: false,
    delete_noize: false,
    rec_multichannel: false,
  },
  rules: profile.recording.hasRules ? createRules(profile) : [],
});
