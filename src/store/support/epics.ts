/*
 * Turns the support section's start actions into server requests. Each epic pairs an action type
 * with a function that returns the query options, and the sender chosen for it decides how
 * overlapping actions are treated. Writes and the category load go through `sendEach`, the request
 * list and the single request through `sendLatest`.
 */
import { combineEpics } from 'redux-observable';
import {
  createCommentSupportRequestQueryOptions,
  createSupportRequestQueryOptions,
  receiveSupportCategoriesQueryOptions,
  receiveSupportRequestQueryOptions,
  receiveSupportRequestsQueryOptions,
} from '@/server/operations/queryBuilderIndex';
import { SupportActionTypes } from '../actionTypeIndex';
import { sendEach, sendLatest } from '../requests/requestEpics';

/**
 * The builder is passed as it is and gets whatever `sendEach` hands over; the other epics take the
 * payload out first.
 */
const receiveSupportCategoriesStartEpic = sendEach(
  SupportActionTypes.ReceiveSupportCategoriesStart,
  receiveSupportCategoriesQueryOptions,
);

const createSupportCategoriesStartEpic = sendEach(
  SupportActionTypes.CreateSupportRequestStart,
  ({ payload }) => createSupportRequestQueryOptions(payload),
);

/** A page of an earlier search must not join the rows of the next one. */
const receiveSupportRequestsStartEpic = sendLatest(
  SupportActionTypes.ReceiveSupportRequestsStart,
  ({ payload }) => receiveSupportRequestsQueryOptions(payload),
);

const receiveSupportRequestStartEpic = sendLatest(
  SupportActionTypes.ReceiveSupportRequestStart,
  ({ payload }) => receiveSupportRequestQueryOptions(payload),
);

/**
 * Each comment is a separate write, so a second one must not displace the first as a newer search
 * displaces an older.
 */
const createCommentSupportRequestStartEpic = sendEach(
  SupportActionTypes.CreateCommentSupportRequestStart,
  ({ payload }) => createCommentSupportRequestQueryOptions(payload),
);

/**
 * The epics aren't exported one by one, so one that is left out here never runs.
 */
export const supportEpics = combineEpics(
  receiveSupportCategoriesStartEpic,
  createSupportCategoriesStartEpic,
  receiveSupportRequestsStartEpic,
  receiveSupportRequestStartEpic,
  createCommentSupportRequestStartEpic,
);
