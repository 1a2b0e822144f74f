import type { OperationResult } from '@/server/operations/models';
import texts from '@/texts/catalogue';

/** Whether the server has done what it was asked for. An answer without an error may still be a refusal. */
export const isSuccessful = (result?: OperationResult | null): boolean =>
  result?.status === texts.api.authService.codes.success;
