/**
 * Compare received statuses with the upper-case values, not the lower-case keys.
 */
export enum IAccountStatus {
  new = 'NEW',
  active = 'ACTIVE',
  testing = 'TESTING',
  frozen = 'FROZEN',
  canceled = 'CANCELED',
}
