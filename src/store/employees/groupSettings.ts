import type { ServerGroup } from '@/server/operations/models';
import { valueToBoolean } from '@/texts/format';

/** What a group is saved with when only one of its settings changes. */
export const groupSettings = (group: ServerGroup) => ({
  name: group.name,
  extension: group.extension ?? undefined,
  dial_alg_users: group.dial_alg_users ?? undefined,
  dial_alg_group: group.dial_alg_group ?? undefined,
  auto_redirect: valueToBoolean(group.auto_redirect),
  melody_id: group.melody_id,
  use_dynamic_ivr: valueToBoolean(group.use_dynamic_ivr),
  use_dynamic_seq_num: valueToBoolean(group.use_dynamic_seq_num),
});
