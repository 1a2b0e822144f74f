import { accountMutations, accountQueries } from './account';
import { callQueries } from './calls';
import type { Resolvers } from './context';
import { employeeQueries } from './employees';
import { productQueries } from './product';

export const queries: Resolvers = {
  ...accountQueries,
  ...productQueries,
  ...employeeQueries,
  ...callQueries,
};

export const mutations: Resolvers = {
  ...accountMutations,
};
