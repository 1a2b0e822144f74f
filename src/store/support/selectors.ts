/*
 * Reads the support data out of the server answers kept in `graphAPI.data`. Both lists fall back
 * to an empty array; the page info and the single request are handed on as they are, undefined
 * included.
 */
import type { SupportCategoryGroup, SupportRequestSummary } from '@/server/operations/models';
import type { RootState } from '../state';

/**
 * Shared, because a new `[]` at each call would look like a change to whoever compares results by
 * reference.
 */
const noCategories: SupportCategoryGroup[] = [];
const noRequests: SupportRequestSummary[] = [];

export const getSupportCategories = ({ graphAPI }: RootState) =>
  graphAPI.data.supportCategories?.groups ?? noCategories;

export const getSupportRequests = ({ graphAPI }: RootState) => graphAPI.data.supportRequests ?? noRequests;

export const getSupportRequestsPageInfo = ({ graphAPI }: RootState) => graphAPI.data.supportRequestsInfo;

export const getSupportRequest = ({ graphAPI }: RootState) =>
  graphAPI.data.supportRequest?.feedbackRequest?.request;
