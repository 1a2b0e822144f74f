/*
 * Describes the request for one page of a list from start to success or error. The start brings
 * the query and the mapper that gets the rows out of its answer.
 */
import type { AnswerData } from '@/server/requestOptions';
import { BaseActionCreator } from '../base/BaseActionCreator';

export enum PaginationActions {
  PaginationStart = 'PaginationStart',
  PaginationSuccess = 'PaginationSuccess',
  PaginationError = 'PaginationError',
}

/**
 * Goes with the start and the success alike, so the rows arrive together with their place and the
 * list they belong to.
 */
interface Page {
  limit: number;
  offset: number;
  stateKey: string;
}

export class PaginationActionCreator extends BaseActionCreator {
  paginationStart = (payload: Page & { request: string; dataMapper: (answer: AnswerData) => unknown[] }) =>
    ({ type: PaginationActions.PaginationStart, payload }) as const;
  paginationSuccess = (payload: Page & { data: unknown[] }) =>
    ({ type: PaginationActions.PaginationSuccess, payload }) as const;
  paginationError = (payload: unknown) => ({ type: PaginationActions.PaginationError, payload }) as const;
}

export const paginationAC = new PaginationActionCreator();
