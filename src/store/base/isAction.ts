/*
 * Recognises an action by its text `type` alone; null and undefined give false.
 */
import type { AnyAction } from '@/server/requestOptions';

export const isAction = (value: unknown): value is AnyAction =>
  typeof (value as AnyAction | null | undefined)?.type === 'string';
