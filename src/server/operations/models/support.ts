/*
 * Describes support requests in two depths, a short row for the list and a full request with its
 * comments and files, which share one base. Authors, contacts and attachments have the same shape
 * on a request and on each of its comments, so one piece of code can show both.
 */
import type { NamedItem, OperationResult } from './common';

export interface SupportCategory {
  id: string;
  text: string;
}

export interface SupportCategoryGroup {
  title: string;
  list?: SupportCategory[];
}

export interface SupportAuthor {
  member_id?: string | null;
  full_name?: string | null;
  email?: string | null;
  phone?: string | null;
  account_id?: string | null;
}

export interface SupportContacts {
  full_name?: string | null;
  email?: string | null;
  phone?: string | null;
}

export interface SupportAttachment {
  id: string;
  file_id?: string | null;
  type?: string | null;
  filename?: string | null;
  size?: number | null;
  download_url?: string | null;
}

export interface SupportComment {
  id: string;
  created_date: string;
  created_by?: SupportAuthor | null;
  contacts?: SupportContacts | null;
  message?: string | null;
  attachments?: SupportAttachment[] | null;
}

interface SupportRequestBase {
  id: string;
  number?: string | null;
  subject?: string | null;
  message?: string | null;
  created_date: string;
  created_by?: SupportAuthor | null;
  viewed?: boolean | null;
}

/** A row of the request list; status and category are their names. */
export interface SupportRequestSummary extends SupportRequestBase {
  /**
   * Plain text here, but a NamedItem in SupportRequest: a full request can't stand in for a row
   * until its status and category are reduced to their names.
   */
  status?: string;
  category?: string;
}

/** One request with its conversation. */
export interface SupportRequest extends SupportRequestBase {
  contacts?: SupportContacts | null;
  status?: NamedItem | null;
  category?: NamedItem | null;
  comments?: SupportComment[] | null;
  attachments?: SupportAttachment[] | null;
}

export interface SupportRequestAnswer {
  /**
   * The answer may be missing, and so may the request within it; check both before reading the
   * conversation.
   */
  feedbackRequest?: OperationResult & { request?: SupportRequest | null };
}
