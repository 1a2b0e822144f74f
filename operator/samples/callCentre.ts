/*
 * Describes a sample company with 60 members in 8 groups; its calls come from product alone,
 * without a furnish step.
 */
import { product } from '../data/accounts';
import { sample } from './sample';

export const callCentre = sample({
  login: 'busy',
  shows: 'a call centre with 50,000 calls in half a year',
  company: {
    id: 100009,
    status: 'ACTIVE',
    balance: 120000,
    supportRequests: 0,
    products: [product('400900001', 'Справочная служба', { members: 60, groups: 8, calls: [370, 370, 370] })],
  },
});
