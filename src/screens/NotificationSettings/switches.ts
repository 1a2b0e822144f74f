import type { PushSettings } from '@/server/operations/models';
import { TEvent } from '@/services/analytics/events';

/** The kinds of push in their order on the screen, with what reports a change of each. */
export const kinds = {
  notifications_account_status_change: TEvent.Push_Notification_Account_Status_Change,
  notifications_missed_calls: TEvent.Push_Notification_Missed_Calls,
  notifications_payments: TEvent.Push_Notifications_Payments,
  notifications_limit_balance: TEvent.Push_Notification_Critical,
} satisfies Partial<Record<keyof PushSettings, TEvent>>;

export type Kind = keyof typeof kinds;

/** One press turns all of them on or off. */
export const allSwitches = (value: PushSettings['notifications']): Partial<PushSettings> => ({
  notifications: value,
  notifications_account_status_change: value,
  notifications_missed_calls: value,
  notifications_payments: value,
  notifications_limit_balance: value,
});
