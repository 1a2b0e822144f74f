import Big from 'big.js';
import { getCurrencyFormatted } from '@/texts/format';
import { AuthResponseHandler } from './AuthResponseHandler';
import { PasswordResponseHandler } from './PasswordResponseHandler';

const authHandler = new AuthResponseHandler();
const passwordHandler = new PasswordResponseHandler();

interface ExpensesRow {
  services_expenses?: number | string | null;
  calls_expenses?: number | string | null;
}

type ExpensesReport = Record<
  string,
  { expensesReportResult?: { data?: ExpensesRow[] | null } | null } | undefined
>;

/** Turns the authentication server's answers into what the sign-in flows read. */
export const ResponseMapper = {
  login: authHandler.handle,
  passwordRecovery: passwordHandler.handle,
  /** Sums a cost report. Kopecks are added in decimals: 0.1 and 0.2 make 0.3. */
  getWeekAccountCosts: (stateKey: string) => (report: ExpensesReport) => {
    const rows = report[stateKey]?.expensesReportResult?.data ?? [];
    const sum = rows.reduce(
      (total, row) => total.plus(row.services_expenses || 0).plus(row.calls_expenses || 0),
      new Big(0),
    );
    return { costs: getCurrencyFormatted(sum.toFixed()) };
  },
};
