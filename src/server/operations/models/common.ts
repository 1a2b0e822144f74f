import type { ErrorField } from '../../loaders';

export type { ErrorField };

/** The server's outcome of an operation: the number 1000, "complete" or a refusal code. */
export type ResultStatus = number | string;

/** What every changing operation answers. */
export interface OperationResult {
  status?: ResultStatus;
  details?: string[];
  errorFields?: ErrorField[];
}

/** Position of a page in a paged list; the server counts pages from 1. */
export interface PageInfo {
  offset: number | null;
  limit: number | null;
  page: number | null;
  total: number | null;
  pages: number | null;
}

export interface PagedList<T> {
  list: T[];
  page?: PageInfo;
}

/** A finished two-step report as it is kept: the rows under the name of the result field. */
export interface ReportResult<T> {
  status?: ResultStatus;
  errorCode?: string | null;
  data?: T;
}

export interface ReportPage {
  isLastNotEmpty?: boolean;
}

export type YesNo = 'yes' | 'no';

export interface NamedItem {
  id: string;
  name: string;
}
