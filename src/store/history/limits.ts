import { TCallStatus } from '@/texts/enumIndex';

export const historyLimits = {
  /** The longest period, in days, that a request without a first day covers. */
  maxDayLimit: 180,
  pageSize: 100,
  /** How many employees a list can be narrowed to. */
  maxSelectedEmployees: 10,
} as const;

/** What the filter starts with. All of them together narrow nothing. */
export const defaultChosenStatuses = Object.values(TCallStatus);
