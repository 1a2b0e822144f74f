/*
 * Builds the actions for the support requests: reading categories, lists and single requests, and
 * sending new requests and comments. Reading and clearing return plain action objects, while the
 * two that send something are made by sentOnce from a type and a payload function. Files travel
 * inside the payload as PickedFile objects.
 */
import type { PickedFile } from '@/platform/files/filePickers.types';
import { BaseActionCreator } from '../base/BaseActionCreator';
import { sentOnce } from '../requests/replay';

export enum SupportActionTypes {
  ReceiveSupportCategoriesStart = 'ReceiveSupportCategoriesStart',
  ReceiveSupportRequestsStart = 'ReceiveSupportRequestsStart',
  ReceiveSupportRequestStart = 'ReceiveSupportRequestStart',
  ClearSupportRequestStart = 'ClearSupportRequestStart',
  ResetSupportRequestStart = 'ResetSupportRequestStart',
  CreateCommentSupportRequestStart = 'CreateCommentSupportRequestStart',
  CreateSupportRequestStart = 'CreateSupportRequestStart',
}

export interface SupportComment {
  id: string;
  message: string;
  files: PickedFile[];
}

export interface SupportRequestForm {
  /**
   * Only the id is asked for, so a whole category object fits here as well.
   */
  category: { id: string };
  subject: string;
  message: string;
  files: PickedFile[];
  fullName: string;
  email: string;
  /** Left out when nobody typed one; emptied when somebody took it away. */
  phone?: string;
}

export class SupportActionCreator extends BaseActionCreator {
  receiveCategoryStart = () => ({ type: SupportActionTypes.ReceiveSupportCategoriesStart }) as const;
  receiveRequestsStart = (payload: { offset: number; limit: number; search?: string }) =>
    ({ type: SupportActionTypes.ReceiveSupportRequestsStart, payload }) as const;
  /**
   * The payload is the bare id, not an object around it as in the other creators that take one.
   */
  receiveRequestStart = (id: string) =>
    ({ type: SupportActionTypes.ReceiveSupportRequestStart, payload: id }) as const;
  /**
   * Clearing and resetting are separate types without a payload, so code that listens for one
   * doesn't react to the other.
   */
  clearRequestStart = () => ({ type: SupportActionTypes.ClearSupportRequestStart }) as const;
  resetSupportRequest = () => ({ type: SupportActionTypes.ResetSupportRequestStart }) as const;
  /**
   * Callers use this name with its capital letter, unlike the other creators.
   */
  CreateCommentSupportRequestStart = sentOnce(
    SupportActionTypes.CreateCommentSupportRequestStart,
    (payload: SupportComment) => payload,
  );
  createSupportRequestStart = sentOnce(
    SupportActionTypes.CreateSupportRequestStart,
    (payload: SupportRequestForm) => payload,
  );
}

export const supportAC = new SupportActionCreator();
