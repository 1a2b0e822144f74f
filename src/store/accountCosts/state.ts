import type { getCurrencyFormatted } from '@/texts/format';
export interface AccountCosts {
  costs: ReturnType<typeof getCurrencyFormatted>;
}
