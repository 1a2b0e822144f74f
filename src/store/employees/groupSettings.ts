import type { GroupSettings, ServerGroup } from '@/server/operations/models';
import { valueToBoolean } from '@/texts/format';
import { fields } from '../requests/layOver';

/** The settings of a stored group, in the form in which they are saved. */
export const groupSettings = (group: ServerGroup): GroupSettings => ({
  name: group.name,
  extension: group.extension ?? undefined,
  dial_alg_users: group.dial_alg_users ?? undefined,
  dial_alg_group: group.dial_alg_group ?? undefined,
  auto_redirect: valueToBoolean(group.auto_redirect),
  auto_dial: Boolean(group.auto_dial),
  auto_dial_abonent_id: group.auto_dial_abonent_id ?? undefined,
  melody_id: group.melody_id,
  use_dynamic_ivr: valueToBoolean(group.use_dynamic_ivr),
  use_dynamic_seq_num: valueToBoolean(group.use_dynamic_seq_num),
});

/** The settings that a request carries: those that the user hasn't changed, as they stand now. */
export function layOverGroup(
  opened: GroupSettings,
  edited: GroupSettings,
  group: ServerGroup,
): GroupSettings {
  const carried = Object.entries(groupSettings(group)).filter(
    ([name]) => edited[name as keyof GroupSettings] !== undefined,
  );
  return fields<GroupSettings>()(opened, edited, Object.fromEntries(carried));
}
