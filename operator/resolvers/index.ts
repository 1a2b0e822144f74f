/*
 * Gathers the resolvers of every area into two flat maps, one for queries and one for mutations.
 * The spreads run once at load, and if two areas use the same name, the one spread later silently
 * replaces the other, so names must be unique within a map.
 */
import { accountMutations, accountQueries } from './account';
import { analyticsQueries } from './analytics';
import { callMutations, callQueries } from './calls';
import type { Resolvers } from './context';
import { employeeMutations, employeeQueries } from './employees';
import { financeMutations, financeQueries } from './finance';
import { groupMutations, groupQueries } from './groups';
import { lineMutations, lineQueries } from './lines';
import { productMutations, productQueries } from './product';
import { recordingMutations, recordingQueries } from './recording';
import { recordMutations, recordQueries } from './records';
import { schemeMutations, schemeQueries } from './schemes';
import { signUpMutations, signUpQueries } from './signUp';
import { supportMutations, supportQueries } from './support';

export const queries: Resolvers = {
  ...accountQueries,
  ...analyticsQueries,
  ...callQueries,
  ...employeeQueries,
  ...financeQueries,
  ...groupQueries,
  ...lineQueries,
  ...productQueries,
  ...recordingQueries,
  ...recordQueries,
  ...schemeQueries,
  ...signUpQueries,
  ...supportQueries,
};

/**
 * A name may appear in both maps without a clash: callRecTariff reads the tariffs as a query and
 * switches them as a mutation.
 */
export const mutations: Resolvers = {
  ...accountMutations,
  ...callMutations,
  ...employeeMutations,
  ...financeMutations,
  ...groupMutations,
  ...lineMutations,
  ...productMutations,
  ...recordingMutations,
  ...recordMutations,
  ...schemeMutations,
  ...signUpMutations,
  ...supportMutations,
};
