/*
 * Describes the calls state, which starts with no call open.
 */
import type { CallHistoryEntry } from '@/server/operations/models';

export interface CallsState {
  /** The opened call. */
  call: CallHistoryEntry | null;
}

export const initialCalls: CallsState = { call: null };
