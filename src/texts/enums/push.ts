export enum IPushType {
  commercial = 'commercial',
  missedCall = 'missed_call',
  paymentAccepted = 'payment_accepted',
  criticalBalance = 'critical_balance',
  accountStatusChange = 'account_status_change',
  criticalBalanceUpcoming = 'critical_balance_upcoming',
}

/** The account's new status as a push names it. */
export enum IStatusType {
  blocked = 300,
  inWork = 200,
}
