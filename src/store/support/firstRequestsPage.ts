/** Where every list of support requests begins. */
export const firstRequestsPage = { offset: 0, limit: 20, search: '' };
