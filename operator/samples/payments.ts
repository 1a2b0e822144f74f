import { product } from '../data/accounts';
import { sample } from './sample';

export const payments = sample({
  login: 'declined',
  shows: 'a company whose every payment, card and automatic payment is refused; 30 months of costs',
  company: {
    id: 100210,
    status: 'ACTIVE',
    balance: 12.5,
    card: 'unionPay',
    supportRequests: 0,
    products: [product('421000001', 'Без кредита', { createdMonthsAgo: 29 })],
  },
  furnish: (company) => {
    company.isDeclined = true;
    if (company.card) company.card.active = true;
  },
});
