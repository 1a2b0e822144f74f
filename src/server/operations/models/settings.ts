import type { YesNo } from './common';

/** Which pushes this device gets. */
export interface PushSettings {
  notifications?: YesNo | null;
  notifications_account_status_change?: YesNo | null;
  notifications_missed_calls?: YesNo | null;
  notifications_payments?: YesNo | null;
  notifications_limit_balance?: YesNo | null;
  /** Whole roubles; null means the threshold that the server computes. */
  notifications_limit_balance_threshold?: number | null;
  notifications_limit_balance_threshold_calc?: number | null;
}
