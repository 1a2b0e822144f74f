/**
 * What the features show themselves with. Each has a file here that declares a login, its company and what is
 * special in it, and a line below:
 *
 *     export const nightShift = sample({
 *       login: 'night',
 *       shows: 'an employee whose calls all come at night',
 *       company: {
 *         id: 100020, status: 'ACTIVE', balance: 500, supportRequests: 0,
 *         products: [product('402000001', 'Ночная смена', { members: 5, calls: [0, 0, 0] })],
 *       },
 *       furnish: (company, now) => {
 *         company.product('402000001').black.active = 'white';
 *         company.calls('402000001').add(startOfDay(now), { answered: false, number: '79035550000' });
 *       },
 *     });
 *
 * The company has the ordinary employees, groups, schemes and calls, as many as `product` is told; `furnish`
 * then changes them, each time the server starts anew. Logins and the numbers of companies and exchanges are
 * used once. `isMain` puts the login among the few that `npm start` prints; the README lists all.
 */
export { analytics } from './analytics';
export { callCentre } from './callCentre';
export { calls } from './calls';
export { employees } from './employees';
export { groups } from './groups';
export { payments } from './payments';
export { recording } from './recording';
export { schemes } from './schemes';
export { variety } from './variety';
